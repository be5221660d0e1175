import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

const colors = { disc: '#F1F1F1', light: '#EEEEEE', card: '#FAFAFA', bar: '#DCDCDC', line: '#999999' };
const outline = { stroke: colors.line, strokeWidth: 2 };
const front = { x: 26, y: 50, width: 84, height: 108, rx: 8 };

type Props = { width?: number; height?: number };

/** Illustration for an empty list. The caller renders the text below it. */
export const EmptyState = ({ width = 214.5, height = 276.1245 }: Props) => (
  <Svg aria-hidden width={width} height={height} viewBox="0 0 144 186">
    <Circle cx={72} cy={84} r={72} fill={colors.disc} />
    <Rect x={46} y={56} width={76} height={98} rx={8} fill={colors.light} transform="rotate(2.5 84 105)" {...outline} />
    <G transform="rotate(-7.5 68 104)">
      <Rect {...front} fill={colors.card} />
      <Path d="M26 72V58a8 8 0 0 1 8-8h68a8 8 0 0 1 8 8v14z" fill={colors.light} />
      <Rect {...front} fill="none" {...outline} />
      {[82, 106, 130].map((y) => (
        <G key={y}>
          <Rect x={38} y={y} width={60} height={6} rx={3} fill={colors.bar} />
          <Rect x={38} y={y + 9} width={36} height={6} rx={3} fill={colors.light} />
        </G>
      ))}
    </G>
    <Path d="M108 36l1-12M117 40l8-9M122 48l12-2" strokeLinecap="round" {...outline} />
  </Svg>
);
