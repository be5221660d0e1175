import type { Activity } from '@/api/records';
import { IconButton } from '@/components/buttons/IconButton';
import { palette } from '@/config/palette';
import { useSpaceScope } from '@/state/community/requests';

import { openPostMenu } from './openSheet';

type Props = {
  item: Activity;
  /** Set in the header of the comments screen. */
  closeScreen?: () => void;
};

/** Opens the post's menu. Renders nothing if the post has no actions. */
export function ThreeDots({ item, closeScreen }: Props) {
  const place = useSpaceScope();
  if (!item.post_actions?.length) return null;
  return (
    <IconButton
      icon="ellipsis-vertical"
      label="Post menu"
      size={20}
      color={closeScreen ? palette.pureWhite : palette.activityTimeStamp}
      onPress={() => openPostMenu({ post: item, place, closeScreen })}
    />
  );
}
