/*
 * Types the data of the "more" screen and of a dashboard with tabs of graphs. The dashboard is
 * loaded in two steps: the configuration lists the tabs with their `uri` and default filters, then
 * a chosen filter is sent as a `DashboardFilter` to get the graphs of one tab. The path of that
 * second read ends in `*` and so doesn't name a tab by itself.
 */
import { type Empty, get, read } from '../row';
import type { AutomationGroupRecord } from './automationGroups';

/**
 * Records may carry either spelling of the id or none, so a list key needs a fallback.
 */
type EitherId = { _id?: string; id?: string };
/**
 * Picked from the full record, so a field renamed there shows up here as a compile error.
 */
type GroupSummary = Pick<AutomationGroupRecord, '_id' | 'c_n' | 'c_pic' | 'c_type'>;
type LockedMessageSummary = { _id: string; locked_message_price: number; created_at: string };
type WebinarSummary = EitherId & { title: string; date: string };
/**
 * The lessons are untyped here; their number can be used directly, but their fields can't be read
 * without a check.
 */
type CourseSummary = EitherId & { title: string; lessons: unknown[] };

/**
 * Each section may be missing, which a reader must handle separately from an empty list.
 */
export type MoreScreenData = {
  fetchMakeMoney?: (EitherId & { type: 'ZovePay' | 'Webinar' | 'LockedMessage' | 'Courses'; image: string })[];
  fetchReferlist?: unknown[];
  fetchAnnouncement?: unknown[];
  /**
   * The total comes as its own field and isn't computed here, so it need not equal the sum of the
   * parts that are present.
   */
  fetchEarnings?: {
    user_total_earnings?: number;
    subscription_earning?: number;
    course_earning?: number;
    locked_message_earning?: number;
    tip_earning?: number;
    webinar_earning?: number;
  };
  fetchUserCreatedAutomationGroups?: GroupSummary[];
  fetchUserJoinedAutomationGroups?: GroupSummary[];
  fetchUserCreatedLockedMessages?: LockedMessageSummary[];
  fetchUserPurchasedLockedMessages?: LockedMessageSummary[];
  fetchUserCreatedWebinars?: WebinarSummary[];
  fetchUserPurchasedWebinars?: WebinarSummary[];
  fetchUserCreatedCourses?: CourseSummary[];
  fetchUserPurchasedCourses?: CourseSummary[];
};

/** Empty for a tab without a default filter. */
export type DashboardFilter = { from?: string; to?: string; filterKey?: string; displayName?: string };

export type DashboardTabConfig = {
  key: string;
  displayName: string;
  /** "textView" shows graphs, "LIST" transactions. */
  viewType: string;
  uri: string;
  /** By filter key; `minDate` comes with "custom" only. */
  defaultFilters?: Record<
    string,
    { from?: string; to?: string; displayName: string; isDefault?: boolean; minDate?: boolean }
  >;
};

/**
 * `tabs` and `items` are optional even when `isEnabled` is true, so an enabled dashboard can still
 * have nothing to show.
 */
type DashboardConfig = { isEnabled: boolean; tabs?: { items?: DashboardTabConfig[] } };

export type GraphSeries = {
  title?: string | number;
  pctChange?: number;
  /** Change from the previous period. */
  delta?: { pctChange?: number; absoluteValue?: number };
  total?: number;
  /**
   * A point without `dateTo` has only a starting date, so a label can't rely on a range.
   */
  series?: { dateFrom: string; dateTo?: string; value: number }[];
};

export type GraphItem = {
  /** "currency" means rupees. */
  dataType?: string;
  header?: { title?: string; tooltip?: { isEnabled: boolean; description?: string } };
  /** The first one's key names the series to show, "default" where there is none. */
  filters?: { items?: { key: string }[] };
  /**
   * Looked up with the key from `filters`: a first item with the key "weekly" selects
   * `data.weekly`, and no items select `data.default`. The record type doesn't prove that the
   * entry exists, so check the result.
   */
  data: Record<string, GraphSeries>;
  subHeader: Record<string, { deltaTitle: string }>;
};

export type DashboardTabData = { items?: GraphItem[] };

export const dashboardRows = {
  fetchMoreScreen: read<Empty, MoreScreenData>('/api/account/v1/feedmorescreen'),
  getDashboardConfig: get<void, DashboardConfig>('/cd/api/ui/v1'),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const dashboardRowsByHand = {
  getDashboardTabsData: read<DashboardFilter, DashboardTabData>('/cd/api*'),
};
