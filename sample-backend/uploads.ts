/*
 * Takes uploaded files, keeps them in the state's memory and tells the app their URL, with the
 * length of a video or the shape of an image read from the file's own bytes.
 */
import { randomUUID } from 'node:crypto';

import { type Call, type CommunityAnswers, Refusal } from './answer';

/**
 * A missing field and a plain text field are both refused, so callers can rely on getting a
 * `File`.
 */
export function fileOf(form: FormData) {
  const file = form.get('file');
  if (!(file instanceof File)) throw new Refusal(400, { message: 'No file came with this.' });
  return file;
}

/** Stores the uploaded file and returns the URL that serves it. `prefix` goes before the file's name. */
export function keep(form: FormData, { state }: Pick<Call, 'state'>, prefix = '') {
  const file = fileOf(form);
  const folder = randomUUID();
  // The random folder keeps files of the same name apart. The key holds the plain name but the URL
  // an encoded one, so a lookup by path has to decode it first.
  state.uploads.set(`${folder}/${prefix}${file.name}`, file);
  return `/media/uploads/${folder}/${prefix}${encodeURIComponent(file.name)}`;
}

/** The aspect ratio of a PNG or a JPEG. */
function ratioOf(bytes: Buffer) {
  // A PNG keeps its width at byte 16 and its height at byte 20.
  if (bytes.toString('latin1', 1, 4) === 'PNG') return bytes.readUInt32BE(16) / bytes.readUInt32BE(20);
  // Walks a JPEG's segments from just after its two opening bytes. A segment's length leaves out
  // its two marker bytes, hence the extra 2 in each step. The frame header holds the height before
  // the width.
  for (let at = 2; at + 9 < bytes.length && bytes[at] === 0xff; at += 2 + bytes.readUInt16BE(at + 2)) {
    if ([0xc0, 0xc1, 0xc2].includes(bytes[at + 1]!)) return bytes.readUInt16BE(at + 7) / bytes.readUInt16BE(at + 5);
  }
  return undefined;
}

/** The duration of an MP4. */
export function secondsOf(bytes: Buffer) {
  // The zero after the name is the header's version, the one with 32-bit fields. Units are divided
  // by units per second: 12500 at 1000 gives 12.5, rounded to 13.
  const at = bytes.indexOf('mvhd\0');
  return at < 0 ? undefined : Math.round(bytes.readUInt32BE(at + 20) / bytes.readUInt32BE(at + 16));
}

export const uploadAnswers: CommunityAnswers = {
  fetchMediaUploadValidations: () => ({ data: { image_limit_mb: 5, video_limit_mb: 100, document_limit_mb: 10 } }),

  // The file's declared type decides the answer; a file that is neither PNG nor JPEG has an
  // undefined ratio.
  async uploadFiles(form, call) {
    const file = fileOf(form);
    const url = keep(form, call);
    const bytes = Buffer.from(await file.arrayBuffer());
    return {
      data: file.type.startsWith('video/')
        ? { videoUrl: url, thumbnailUrl: '/media/poster.jpg', duration: secondsOf(bytes), aspect_ratio: 16 / 9 }
        : { url, thumbnailUrl: '', duration: 0, aspect_ratio: ratioOf(bytes) },
    };
  },
};
