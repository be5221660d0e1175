import { type Design, design } from '../design';
import { carousel } from './carousel';
import { gaxo } from './gaxo';
import { gliv } from './gliv';
import { grid } from './grid';
import { jexa } from './jexa';
import { jorq } from './jorq';
import { kojra } from './kojra';
import { kubrox } from './kubrox';
import { kvarn } from './kvarn';
import { moravelle } from './moravelle';
import { newCourses } from './newCourses';
import { nujo } from './nujo';
import { oltz } from './oltz';
import { qeltin } from './qeltin';
import { qobra } from './qobra';
import { qumb } from './qumb';
import { quvo } from './quvo';
import { sorq } from './sorq';
import { traskon } from './traskon';
import { vaxom } from './vaxom';
import { vintz } from './vintz';
import { vobb } from './vobb';
import { vyrne } from './vyrne';
import { xerv } from './xerv';
import { yelvorn } from './yelvorn';
import { zimbrot } from './zimbrot';
import { zuket } from './zuket';

/** A new design is a file in this folder and an entry here. */
export const designs: Design[] = [
  carousel,
  gaxo,
  gliv,
  grid,
  jexa,
  jorq,
  kojra,
  kubrox,
  kvarn,
  moravelle,
  newCourses,
  nujo,
  oltz,
  qeltin,
  qobra,
  qumb,
  quvo,
  sorq,
  traskon,
  vaxom,
  vintz,
  vobb,
  vyrne,
  xerv,
  yelvorn,
  zimbrot,
  zuket,
].flat();

export const index = design({
  name: 'Sample designs',
  shows: 'The list of designs',
  colors: { page: '#f2f3f6', surface: '#ffffff', band: '#ffffff', accent: '#14141a' },
  pages: { list: { sections: [{ kind: 'index', designs }] } },
});
