import type { Node } from 'yoga-layout/load';

import { capitalize } from '@/lib/format/words';

import { yoga } from './yoga';

/** Names of styles whose values are constants in Yoga, such as `ALIGN_FLEX_END`. */
const CONSTANTS: Record<string, string> = {
  alignContent: 'ALIGN',
  alignItems: 'ALIGN',
  alignSelf: 'ALIGN',
  justifyContent: 'JUSTIFY',
  flexDirection: 'FLEX_DIRECTION',
  flexWrap: 'WRAP',
  display: 'DISPLAY',
  overflow: 'OVERFLOW',
  position: 'POSITION_TYPE',
};
const NUMBERS = /^(flex(Grow|Shrink|Basis)?|(min|max)?(W|w)idth|(min|max)?(H|h)eight|aspectRatio)$/;
const SPACING = /^(margin|padding|border)(Left|Top|Right|Bottom|Start|End|Horizontal|Vertical|)(?:Width)?$/;
const POSITION = /^(left|top|right|bottom|start|end|inset)$/;
const GAP = /^(row|column|)[gG]ap$/;

const read = (name: string) => yoga[name as 'EDGE_LEFT'];

function ratioOf(value: string | number) {
  const [width = 0, height = 1] = String(value).split('/').map(Number);
  return width / height;
}

const initial = yoga.Node.create();

/** Gives a Yoga node the part of a React Native style that matters to its layout. */
export function applyStyle(node: Node, style: Record<string, unknown>) {
  node.copyStyle(initial);
  for (const [name, value] of Object.entries(style)) {
    if (typeof value !== 'number' && typeof value !== 'string') continue;
    // No limit, which is what it has without one.
    if (value === 'auto' && /^(min|max)/.test(name)) continue;
    const amount = value as number;
    const group = CONSTANTS[name];
    const [, space, edge] = SPACING.exec(name) ?? [];
    if (group) {
      const constant = read(`${group}_${String(value).toUpperCase().replace('NOWRAP', 'NO-WRAP').replace(/-/g, '_')}`);
      node[`set${capitalize(name === 'position' ? 'positionType' : name)}` as 'setFlex'](constant);
    } else if (name === 'aspectRatio') node.setAspectRatio(ratioOf(value));
    else if (NUMBERS.test(name)) node[`set${capitalize(name)}` as 'setWidth'](amount);
    else if (space)
      node[`set${capitalize(space)}` as 'setMargin'](read(`EDGE_${(edge || 'all').toUpperCase()}`), amount);
    else if (POSITION.test(name)) node.setPosition(read(`EDGE_${name.replace('inset', 'all').toUpperCase()}`), amount);
    else if (GAP.test(name))
      node.setGap(read(`GUTTER_${(GAP.exec(name)![1] || 'all').toUpperCase()}`) as never, amount);
  }
}
