export type CatalogRoutes = {
  ChatsOfferings: undefined;
  WhatsappAndTelegramOfferings: undefined;
  CourseOfferings: undefined;
  WebinarOfferings: undefined;
  OneVOneOfferings: undefined;
  LockedMessagesOfferings: undefined;
  PackagesOfferings: undefined;
  ExternalOfferingsFull: undefined;

  ChatsPurchases: undefined;
  WhatsappAndTelegramPurchases: undefined;
  CoursePurchases: undefined;
  WebinarPurchases: undefined;
  EventsPurchases: undefined;
  OneVOnePurchases: undefined;
  LockedMessagesPurchases: undefined;
  PackagesPurchases: undefined;

  CoursesList: undefined;
  EventsScreen: undefined;
  RedeemedFreeProducts: { title?: string } | undefined;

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
