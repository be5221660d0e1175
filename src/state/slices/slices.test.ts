import { createStore } from '../store';
import { setGuidelines, setSingleComunity } from './community';
import { setCommunityMetadata, setCommunityMetadataV2, setFeedBanner, setUserDetails } from './communityMetadata';
import { editSpace, setPackagesList, setSpacesSlice } from './spaces';

const after = (...actions: Parameters<ReturnType<typeof createStore>['dispatch']>[0][]) => {
  const store = createStore();
  actions.forEach((action) => store.dispatch(action));
  return store.getState();
};

test('the community keeps its id when its record comes without one', () => {
  const { community } = after(setSingleComunity({ community_id: 'c' }), setSingleComunity({ name: 'From the device' }));
  expect(community).toEqual({ community_id: 'c', name: 'From the device' });
  expect(after(setSingleComunity({}), setGuidelines({ guidelines: 'Be kind' })).community.meta_data).toEqual({
    guidelines: 'Be kind',
  });
});

test('a name change keeps phone and email, and start-up keeps the banners of a space', () => {
  const banner = { id: 'b' } as Parameters<typeof setFeedBanner>[0] extends (infer B)[] | undefined ? B : never;
  const userDetails = { fn: 'Kabir', ln: 'Sethi', pic: '', p_n: '+91', e_m: 'k@example.com' };
  const start = { userDetails, feedBanner: [] };
  const { communityMetadata } = after(
    setFeedBanner([banner]),
    setCommunityMetadataV2(start),
    setUserDetails({ fn: 'Kabira', ln: 'Sethi', pic: '' }),
  );
  expect(communityMetadata).toEqual({ userDetails: { ...userDetails, fn: 'Kabira' }, feedBanner: [banner] });
  expect(after(setFeedBanner([banner]), setCommunityMetadata(start)).communityMetadata.feedBanner).toEqual([]);
});

test('setting spaces keeps the packages; an edited space keeps its position', () => {
  const space = (space_id: string) => ({ space_id, name: space_id }) as never;
  const { spaces } = after(
    setPackagesList([{ name: 'All in' }]),
    setSpacesSlice({ spaces: [space('a'), space('b')] }),
    editSpace({ space_id: 'a', update_obj: { name: 'New' } }),
    editSpace({ space_id: 'gone', update_obj: { name: 'New' } }),
  );
  expect(spaces).toEqual({ packages: [{ name: 'All in' }], spaces: [{ space_id: 'a', name: 'New' }, space('b')] });
});
