import { moderator } from './roles';
import { RoleSettings } from './RoleSettings';

export default function ModeratorSettings() {
  return <RoleSettings role={moderator} />;
}
