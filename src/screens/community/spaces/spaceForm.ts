import { communityApi, requireRecord } from '@/api';
import type { SpaceContent, SpacePermissions, SpacePlugin } from '@/api/community/spaces';
import { firstProblem } from '@/components/forms/problems';

export const RIGHTS: { key: keyof SpacePermissions; title: string }[] = [
  { key: 'can_create_post', title: 'Allow users to create post in feed' },
  { key: 'can_create_poll', title: 'Allow users to post Poll in community' },
  { key: 'can_create_qna', title: 'Allow users to post Quiz in community' },
  { key: 'can_create_question', title: 'Allow users to post Question in community' },
  { key: 'can_comment_on_post', title: 'Allow users to post Comments in community' },
];

export type SpaceForm = {
  name: string;
  description: string;
  banner: string | undefined;
  rights: SpacePermissions;
  plugins: SpacePlugin[];
};

export type LoadedSpace = { form: SpaceForm; roleId: string; needsPackages: boolean };

/** Without a stored record, members may only comment. */
export const rightsOf = (stored: Partial<SpacePermissions> = { can_comment_on_post: true }) =>
  Object.fromEntries(RIGHTS.map(({ key }) => [key, !!stored[key]])) as SpacePermissions;

async function readDefaults(): Promise<LoadedSpace> {
  const { data } = await communityApi.fetchSpacePlugins();
  const plugins = (data?.is_default_plugins && data.enabled_plugins) || [];
  return {
    form: { name: '', description: '', banner: undefined, rights: rightsOf(), plugins },
    roleId: '',
    needsPackages: false,
  };
}

async function readExisting(space_id: string): Promise<LoadedSpace> {
  const { data } = await communityApi.fetchSpaceDetails({ space_id, include_role_details: true });
  const { name, description = '', space_banner_url, enabled_plugins = [] } = requireRecord(data.space_details, 'name');
  return {
    form: {
      name,
      description,
      banner: space_banner_url || undefined,
      rights: rightsOf(data.user_role_details),
      plugins: enabled_plugins,
    },
    roleId: data.user_role_details?._id ?? '',
    needsPackages: !!data.is_redirection_needed_on_package_crud_page,
  };
}

/** Loads the space with this id, or the defaults of a new one. Rejects with the message to show. */
export const readSpace = (id: string | undefined) =>
  id
    ? readExisting(id).catch(() => Promise.reject('Fetch space roles failed, please try again.'))
    : readDefaults().catch(() => Promise.reject('Unable to fetch default plugins data, please try again.'));

export const problemOf = ({ name, description, banner }: SpaceForm, isUploading: boolean) =>
  firstProblem<SpaceForm>(
    [!name.trim() && 'name', 'Feed name should not empty.'],
    [!description.trim() && 'description', 'Feed description should not empty.'],
    [isUploading && 'banner', 'Please wait till image upload finish'],
    [!banner && 'banner', 'Please upload banner.'],
  );

export const contentOf = ({ name, description, banner = '', plugins }: SpaceForm): SpaceContent => ({
  name,
  description,
  space_banner_url: banner,
  enabled_plugins: plugins,
});
