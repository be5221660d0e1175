import { Sheet } from '@/components/overlays/Sheet';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { useAppSelector } from '@/state/store';

import { RoundIcon, SheetRow } from './sheetParts';
import type { Tile } from './tiles';

type Props = { visible: boolean; tiles: Tile[]; onClose: () => void };

export default function TileSheet({ visible, tiles, onClose }: Props) {
  const commID = useAppSelector(({ community }) => community.community_id);
  const wording = useWording();
  return (
    <Sheet visible={visible} onClose={onClose} height={(1 + tiles.length) * 8}>
      {tiles.map(({ label, icon, open }) => (
        <SheetRow
          key={label}
          label={wording(label)}
          before={<RoundIcon name={icon} color={palette.likeIconColor} />}
          onPress={() => {
            onClose();
            open(commID);
          }}
        />
      ))}
    </Sheet>
  );
}
