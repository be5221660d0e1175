export type DesignsRoutes = {
  SampleDesigns: undefined;
  SampleDesign: { design?: string; page?: string; item?: string } | undefined;
};

/** Only the developer page opens these routes. */
export const isSampleRoute = (name?: string) => name === 'SampleDesigns' || name === 'SampleDesign';
