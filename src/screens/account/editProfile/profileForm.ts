import type { MemberProfile, ProfileEdit, SocialLink } from '@/api/community/profile';
import { firstBlank, firstProblem } from '@/components/forms/problems';
import { isLoginEmail } from '@/lib/format/checks';
import { isOpenableLink, withScheme } from '@/lib/format/links';

/** In the form's display order. */
const networks = {
  instagram: 'Instagram',
  twitter: 'Twitter',
  facebook: 'Facebook',
  linkedIn: 'LinkedIn',
  youtube: 'YouTube',
} as const;

type Network = keyof typeof networks;

const isNetwork = (type: string): type is Network => Object.hasOwn(networks, type);
const sentOrder: Network[] = ['instagram', 'facebook', 'linkedIn', 'twitter', 'youtube'];

export type ProfileForm = {
  picture: string;
  firstName: string;
  lastName: string;
  email: string;
  about: string;
  /** `company` and `designation` are undefined until the member first fills them in. */
  company?: string;
  designation?: string;
  city: string;
  address: string;
  interests: string[];
  cv: string;
  networks: Record<Network, string>;
  websites: string[];
};

export function formOf(profile: MemberProfile): ProfileForm {
  const links = profile.social_links ?? [];
  const linkTo = (network: Network) => links.find(({ type }) => type === network)?.url ?? '';
  return {
    picture: profile.profile_pic_url || '',
    firstName: profile.first_name || '',
    lastName: profile.last_name || '',
    email: profile.login_email || '',
    about: profile.description || '',
    company: profile.company ?? undefined,
    designation: profile.designation ?? undefined,
    city: profile.address?.location || '',
    address: profile.address?.full_address || '',
    interests: profile.interests ?? [],
    cv: profile.user_cv || '',
    networks: {
      instagram: linkTo('instagram'),
      twitter: linkTo('twitter'),
      facebook: linkTo('facebook'),
      linkedIn: linkTo('linkedIn'),
      youtube: linkTo('youtube'),
    },
    websites: links.filter(({ type }) => type === 'web').map(({ url }) => url ?? ''),
  };
}

/** Hidden links are skipped, because the member couldn't fix them. */
export function problemOf(form: ProfileForm, showsLinks: boolean) {
  const isWrong = (network: Network) => !!form.networks[network] && !isOpenableLink(form.networks[network]);
  const network = showsLinks && (Object.keys(networks) as Network[]).find(isWrong);
  const website = showsLinks ? form.websites.findIndex((link) => !isOpenableLink(link)) : -1;
  return firstProblem<ProfileForm>(
    [firstBlank(form, 'firstName'), 'Please set first name'],
    [firstBlank(form, 'lastName'), 'Please set last name'],
    [!form.email && 'email', 'Please add email'],
    [!isLoginEmail(form.email) && 'email', 'Please add correct email address'],
    [network && `networks.${network}`, `Please add correct ${network && networks[network]} url`],
    [website >= 0 && `websites.${website}`, `Please add correct address in Link ${website + 1}`],
  );
}

export function editOf(form: ProfileForm, profile: MemberProfile, needsCompany: boolean): ProfileEdit {
  const others = (profile.social_links ?? []).filter(({ type }) => type !== 'web' && !isNetwork(type));
  const social_links: SocialLink[] = [
    ...sentOrder.map((type) => ({ type, url: form.networks[type] || null })),
    ...form.websites.filter((link) => link.trim()).map((link) => ({ type: 'web', url: withScheme(link.trim()) })),
    ...others.map((link) => ({ ...link, url: link.url ?? null })),
  ];
  return {
    profile_pic_url: form.picture || false,
    user_name: profile.user_name || false,
    first_name: form.firstName || null,
    last_name: form.lastName || null,
    email: form.email || null,
    social_links,
    description: form.about || null,
    address: { location: form.city || null, full_address: form.address || null },
    user_cv: form.cv,
    interests: form.interests,
    ...(needsCompany && { company: form.company, designation: form.designation }),
  };
}
