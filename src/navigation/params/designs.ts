export type DesignsRoutes = Record<never, never>;
