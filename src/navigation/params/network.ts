export type NetworkRoutes = {
  Network: { data?: boolean } | undefined;

  PeopleSearch: undefined;
  PeopleProfile: { userID?: string } | undefined;
};

export type NetworkTabs = {
  Network: { data?: boolean } | undefined;
};
