import * as rules from './draft';

const { emptyDraft, isComplete, mediaEntryOf, mimeTypeOf, problemOf, requestOf, sizeRefusal, withFormat } = rules;

const letters = (count: number) => 'a'.repeat(count);
const media = mediaEntryOf({ uri: 'file', name: 'a.png', type: 'image/png', size: 9 }, { url: 'https://x/a.png' });
const draft: rules.Draft = { ...emptyDraft, name: 'Asha', designation: 'Baker', text: letters(200), rating: 4 };

test('changing the format cuts the text and always drops the media', () => {
  const captioned = withFormat(draft, 'Text + Image');
  expect(captioned.text).toBe(letters(150));
  expect(withFormat(withFormat(captioned, 'Image'), 'Text')).toEqual({ ...draft, text: '' });
  expect(withFormat({ ...captioned, media }, 'Text + Image').media).toBeUndefined();
  expect(withFormat({ ...draft, text: `${letters(149)}🙂` }, 'Text + Video').text).toBe(letters(149));
});

test.each<[Partial<rules.Draft>, boolean]>([
  [{ text: 'Short' }, true],
  [{ text: ' ' }, false],
  [{ name: ' ' }, false],
  [{ designation: ' ' }, false],
  [{ rating: 0 }, false],
  [{ format: 'Text + Video' }, false],
  [{ format: 'Image', text: '', media }, true],
])('with %j the draft is complete: %s', (change, expected) => {
  expect(isComplete({ ...draft, ...change })).toBe(expected);
});

test.each<[Partial<rules.Draft>, string | undefined]>([
  [{ name: 'A "b" \\ ~_{|}' }, undefined],
  [{ name: 'Asha D’Souza “Ash”' }, undefined],
  [{ name: 'Asha 🙂', text: 'Short' }, 'name'],
  [{ name: 'José' }, 'name'],
  [{ name: 'a`b' }, 'name'],
  [{ text: letters(149) }, 'text'],
  [{ text: `${letters(149)} ` }, undefined],
  [{ format: 'Text + Image', text: letters(49) }, 'text'],
  [{ format: 'Text + Image', text: letters(50) }, undefined],
  [{ format: 'Video', text: '' }, undefined],
])('case %#: finds the field that blocks sending', (change, field) => {
  expect(problemOf({ ...draft, ...change })?.field).toBe(field);
});

test('the request carries trimmed texts and straight quotes', () => {
  expect(requestOf({ ...draft, name: ' Asha D’Souza ', designation: ' Baker ', text: ' Thanks ' }, 'sp1')).toEqual({
    space_id: 'sp1',
    spaces: [],
    media: [],
    text: 'Thanks',
    rating: 4,
    user: { name: "Asha D'Souza", designation: 'Baker', profile_pic: '' },
  });
});

test.each<[rules.MediaKind, number, string]>([
  ['Image', 5242880, 'Image max size can be 5MB'],
  ['Video', 10485760, 'Maximum 10MB size allowed!'],
])('%s may have %d bytes', (kind, bytes, refusal) => {
  expect([sizeRefusal(kind, bytes), sizeRefusal(kind, bytes + 1)]).toEqual([undefined, refusal]);
});

test.each<[rules.MediaKind, string, string, string]>([
  ['Video', 'video', 'IMG_1.MOV', 'video/quicktime'],
  ['Image', '', 'photo', 'image/jpeg'],
  ['Image', 'image/heic', 'photo.jpg', 'image/heic'],
])('%s of type "%s" named %s uploads as %s', (kind, type, name, expected) => {
  expect(mimeTypeOf(kind, { uri: '', type, name })).toBe(expected);
});
