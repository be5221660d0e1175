import { convertToTimeFormat } from '@/lib/format/words';
import type { VoiceNote } from '@/components/audio/useVoiceRecorder';
import type { Attachment, ChatChannel } from '@/platform/chat/client';
import { newMessageId } from '@/platform/chat/common';

const TYPE = 'audio/mp4';

export const voiceAttachment = ({ uri, seconds }: VoiceNote): Attachment => ({
  type: 'voice-message',
  asset_url: uri,
  mime_type: TYPE,
  // What the chat's other apps expect, whatever the file's size.
  file_size: 200,
  title: uri.split('/').at(-1),
  audio_length: convertToTimeFormat(seconds),
});

export const secondsOf = ({ audio_length }: Attachment) =>
  String(audio_length ?? '')
    .split(':')
    .reduce((sum, part) => sum * 60 + Number(part), 0) || 0;

const messageWith = (voice: Attachment, id: string) => ({ id, attachments: [voice], mentioned_users: [] });

/** The recording stands in the chat as "Not sent", for the member to send or delete. */
export const keepVoiceMessage = (channel: ChatChannel, voice: Attachment, id = newMessageId()) =>
  channel.setLocalMessage({ ...messageWith(voice, id), status: 'failed' });

/** Shows it at once. With the `id` of one that has failed it goes on from where that stopped. */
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
  // A failure shows on the message itself.
  await channel.sendMessage(messageWith({ ...voice, asset_url }, id)).catch(() => {});
}
