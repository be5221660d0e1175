import type { VoiceNote } from '@/components/audio/useVoiceRecorder';
import { convertToTimeFormat } from '@/lib/format/words';
import type { Attachment, ChatChannel } from '@/platform/chat/client';
import { newMessageId } from '@/platform/chat/common';

const TYPE = 'audio/mp4';

export const voiceAttachment = ({ uri, seconds }: VoiceNote): Attachment => ({
  type: 'voice-message',
  asset_url: uri,
  mime_type: TYPE,
  // A fixed value that the other chat clients expect, whatever the real size.
  file_size: 200,
  // Not the recorder's own file name, whose form and extension differ by platform.
  title: `${Math.random().toString(36).slice(2)}.mp4`,
  audio_length: convertToTimeFormat(seconds),
});

export const secondsOf = ({ audio_length }: Attachment) =>
  String(audio_length ?? '')
    .split(':')
    .reduce((sum, part) => sum * 60 + Number(part), 0) || 0;

const messageWith = (voice: Attachment, id: string) => ({ id, attachments: [voice], mentioned_users: [] });

/** Adds the recording to the chat as "Not sent", so the member can send or delete it. */
export const keepVoiceMessage = (channel: ChatChannel, voice: Attachment, id = newMessageId()) =>
  channel.setLocalMessage({ ...messageWith(voice, id), status: 'failed' });

/** Sends optimistically. Pass a failed message's `id` to retry; a finished upload is not repeated. */
export async function sendVoiceMessage(channel: ChatChannel, voice: Attachment, id = newMessageId()) {
  let { asset_url = '' } = voice;
  if (/^(file|blob):/.test(asset_url)) {
    channel.setLocalMessage({ ...messageWith(voice, id), status: 'sending' });
    try {
      asset_url = (await channel.sendFile({ uri: asset_url, name: 'test.mp4', type: TYPE })).file;
    } catch {
      return keepVoiceMessage(channel, voice, id);
    }
  }
  // The error is shown on the failed message.
  await channel.sendMessage(messageWith({ ...voice, asset_url }, id)).catch(() => {});
}
