/** Who shared a link, and where it was placed; the checkout is told. */
export type ReferralParams = Partial<Record<'ref' | 'sub1' | 'sub2' | 'sub3' | 'sub4', string>>;

export type PackagePart = {
  /** "true" where the offering belongs to a package. */
  is_part_of_ship?: string;
};

/** A page that reads its record by an id, named `Id`, else by the reference code of the offering's link. */
export type LinkedOffering<Id extends string = never> = ReferralParams &
  PackagePart & { refCode?: string; url_prefix?: string; slug?: string } & Partial<Record<Id, string>>;
