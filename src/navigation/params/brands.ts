export type BrandsRoutes = {
  Membership: undefined;
};
