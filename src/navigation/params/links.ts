/** Who shared a link and where; passed on to the checkout. */
export type ReferralParams = Partial<Record<'ref' | 'sub1' | 'sub2' | 'sub3' | 'sub4', string>>;

export type PackagePart = {
  /** "true" where the offering belongs to a package. */
  is_part_of_ship?: string;
};

/** Params of a screen that fetches its offering by the id param `Id`, or else by the link's reference code. */
export type LinkedOffering<Id extends string = never> = ReferralParams &
  PackagePart & { refCode?: string; url_prefix?: string; slug?: string } & Partial<Record<Id, string>>;
