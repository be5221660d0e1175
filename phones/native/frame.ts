import './pager';
import { moveFocus } from './keyboard';
import { takeNewLayout } from './layout';
import { reportLayouts } from './measuring';
import { followAnchors, moveScrollViews } from './scrolling';

/** Does what a phone does before it draws again. Returns false if nothing has changed. */
export function nextFrame() {
  const isChanged = takeNewLayout();
  if (isChanged) followAnchors();
  const reports = [isChanged && reportLayouts(), moveScrollViews(), moveFocus()];
  return reports.includes(true);
}
