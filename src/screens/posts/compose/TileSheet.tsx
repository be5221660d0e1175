import { Sheet } from '@/components/overlays/Sheet';
import { RoundIcon, SheetRow } from '@/components/overlays/sheetParts';
import { useWindowHeight } from '@/components/sizes';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { useAppSelector } from '@/state/store';

import type { Tile } from './tiles';

type Props = { visible: boolean; tiles: Tile[]; onClose: () => void };

/** The sheet's height for each row, as a percentage of the screen height. */
const ROW_SHARE = 8;

export default function TileSheet({ visible, tiles, onClose }: Props) {
  const commID = useAppSelector(({ community }) => community.community_id);
  const wording = useWording();
  const rowHeight = Math.max(44, Math.min(56, (useWindowHeight() * ROW_SHARE) / 100));
  return (
    <Sheet label="Create" visible={visible} onClose={onClose} height={(1 + tiles.length) * ROW_SHARE}>
      {tiles.map(({ label, icon, open }) => (
        <SheetRow
          key={label}
          label={wording(label)}
          before={<RoundIcon name={icon} color={palette.likeIconColor} />}
          minHeight={rowHeight}
          onPress={() => {
            onClose();
            open(commID);
          }}
        />
      ))}
    </Sheet>
  );
}
