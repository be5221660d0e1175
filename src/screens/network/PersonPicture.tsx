import type { PersonName } from '@/api/records';
import { Avatar } from '@/components/avatars/Avatar';
import { buildSettings } from '@/platform/buildValues';

/** The backend's placeholder picture counts as no picture. */
export const ownPictureOf = ({ profile_pic_url }: Partial<PersonName>) =>
  profile_pic_url === buildSettings.defaultProfilePictureUrl ? undefined : profile_pic_url;

type Props = { person: Partial<PersonName>; size: number; fontSize: number };

export const PersonPicture = ({ person, size, fontSize }: Props) => (
  <Avatar uri={ownPictureOf(person)} name={person.first_name} size={size} fontSize={fontSize} />
);
