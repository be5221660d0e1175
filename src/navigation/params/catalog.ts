export type ListParams = {
  title?: string;
  /** Sent to the backend as the list's `filter`. */
  filterName?: string;
  /** Counts from 1. */
  selectedTab?: number;
};

export type CatalogRoutes = {
  ChatsOfferings: undefined;
  WhatsappAndTelegramOfferings: Pick<ListParams, 'title' | 'filterName'> | undefined;
  CourseOfferings: undefined;
  WebinarOfferings: undefined;
  OneVOneOfferings: undefined;
  LockedMessagesOfferings: undefined;
  PackagesOfferings: undefined;
  ExternalOfferingsFull: Pick<ListParams, 'title'> | undefined;

  ChatsPurchases: undefined;
  WhatsappAndTelegramPurchases: undefined;
  CoursePurchases: Pick<ListParams, 'selectedTab'> | undefined;
  WebinarPurchases: undefined;
  EventsPurchases: undefined;
  OneVOnePurchases: undefined;
  LockedMessagesPurchases: undefined;
  PackagesPurchases: undefined;

  CoursesList: undefined;
  EventsScreen: undefined;
  RedeemedFreeProducts: Pick<ListParams, 'title'> | undefined;

  MasterSubscription: undefined;
};

export type CatalogTabs = {
  Products: undefined;

  Offerings: { tabname?: string } | undefined;
  Purchases: { tabname?: string } | undefined;
  Premium: { tabname?: string } | undefined;

  Courses: undefined;
};

export type CatalogHomeTabs = {
  ZovePay: undefined;
  Locked: undefined;
};
