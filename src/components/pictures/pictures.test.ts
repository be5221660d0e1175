import { refusalOf } from './choosePicture';
import { areaIn, holdInFrame, startPlace, zoomTo } from './cropping';

jest.mock('@/platform/media', () => ({}));

const wide = { width: 1200, height: 600 };

test('the crop area stays within the image', () => {
  const start = startPlace(wide, 300);
  expect(areaIn(wide, 300, start)).toEqual({ originX: 300, originY: 0, width: 600, height: 600 });
  expect(areaIn(wide, 300, holdInFrame(wide, 300, { ...start, x: 500, y: 40 }))).toMatchObject({
    originX: 0,
    originY: 0,
  });
  expect(areaIn(wide, 300, zoomTo(wide, 300, start, 2))).toEqual({
    originX: 450,
    originY: 150,
    width: 300,
    height: 300,
  });
});

test.each([
  ['image/png', 20971520, undefined],
  ['image/jpeg', 20971521, 'Maximum 20mb file you can upload'],
  ['image/gif', 20971521, 'Only PNG, JPEG, JPG allowed'],
  ['image/jpeg', undefined, undefined],
])('a picture of type %s with %s bytes: %s', (type, size, refusal) => expect(refusalOf({ type, size })).toBe(refusal));
