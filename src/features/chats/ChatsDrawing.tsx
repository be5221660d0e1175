import Svg, { Circle, Path, Rect } from 'react-native-svg';

import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

const line = { stroke: palette.gray, strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

type Props = { width?: number; height?: number; isCrossed?: boolean };

/** Two speech bubbles for an empty chat list, crossed out if chats are unavailable. */
export const ChatsDrawing = ({ width = 160, height = 80, isCrossed = false }: Props) => (
  <Svg aria-hidden width={width} height={height} viewBox="14 0 132 80">
    <Path
      d="M80 26h46a12 12 0 0 1 12 12v16a12 12 0 0 1-10 12v11L115 66H80a12 12 0 0 1-12-12V38a12 12 0 0 1 12-12z"
      fill={palette.grayVar3}
      {...line}
    />
    <Rect x={106} y={39} width={22} height={5} rx={2.5} fill={palette.grayLighter} />
    <Rect x={106} y={49} width={14} height={5} rx={2.5} fill={palette.grayLighter} />
    <Path
      d="M34 3h52a12 12 0 0 1 12 12v20a12 12 0 0 1-12 12H47L33 59V47a12 12 0 0 1-11-12V15A12 12 0 0 1 34 3z"
      fill={palette.pureWhite}
      {...line}
    />
    {isCrossed ? (
      <Path d="M52 17l16 16M68 17L52 33" {...line} stroke={palette.red} strokeWidth={4} />
    ) : (
      [45, 60, 75].map((cx) => <Circle key={cx} cx={cx} cy={25} r={4} fill={themeColors.primary_color} />)
    )}
  </Svg>
);
