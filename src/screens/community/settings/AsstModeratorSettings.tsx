import { assistantModerator } from './roles';
import { RoleSettings } from './RoleSettings';

export default function AsstModeratorSettings() {
  return <RoleSettings role={assistantModerator} />;
}
