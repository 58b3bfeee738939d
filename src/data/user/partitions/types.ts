/**
 * Describes partitions, their options and the state that holds them. Paging appears at two levels,
 * once for the list of partitions and once inside each partition for its options, and the two
 * cursors are independent.
 */
export const PartitionItemStatus = { SELECTED: 'SELECTED', AVAILABLE: 'AVAILABLE' } as const;
/**
 * Shares its name with the constant, so one import serves as both value and type.
 */
export type PartitionItemStatus = (typeof PartitionItemStatus)[keyof typeof PartitionItemStatus];

type PartitionPaging = { lastSeen: string; moreDataAvailable: boolean };

export type PartitionOption = {
  value: string;
  displayName: string;
  status: PartitionItemStatus;
  selectionLogoUri?: string;
  selectionHighlightColour?: string;
};

/** One choice the platform keeps for each viewer, such as their favourite team. */
export type PartitionType = {
  name: string;
  displayName: string;
  /** Under which its values are held and sent. */
  mappingKey: string;
  minOptions: number;
  maxOptions: number;
  userCanChangePartitions: 'ALLOWED' | 'DISALLOWED';
  options: { items: PartitionOption[]; pagingResponse: PartitionPaging };
};

export type PartitionPage = { items: PartitionType[]; pagingResponse: PartitionPaging };

export type PartitionOptionsPage = {
  items: PartitionOption[];
  pagingResponse: PartitionPaging;
  /**
   * Added by the saga from the request; the API's own answer type leaves it out.
   */
  partitionName: string;
};

/** Option values by mapping key. */
export type PartitionChanges = {
  /**
   * For a mapping key `team`, choosing `a` and `b` gives `{ team: ['a', 'b'] }`.
   */
  partitionDataToAdd: Record<string, string[]>;
  partitionDataToDelete: Record<string, string[]>;
};

export type PartitionsState = {
  data: PartitionType[];
  /**
   * The errors hold whatever was caught, and undefined means none.
   */
  fetchingError?: unknown;
  fetchingOptionsError?: unknown;
  updatingError?: unknown;
  isFetching: boolean;
  /**
   * Set by a successful first page and unset only by clearing the state.
   */
  hasFetched: boolean;
  isFetchingOptions: boolean;
  isUpdating: boolean;
  pagingResponse: PartitionPaging;
};
