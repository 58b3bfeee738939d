/**
 * Maintains one record of page, campaign, viewer and error data, editing the object the caller
 * handed in. The constructor fills its gaps, and later calls change that same object, so its owner
 * sees the results without fetching them again. Page parts are merged field by field through one
 * shared method, while user and campaign data are replaced whole. Error reasons accumulate until
 * they are reset.
 */
type Values = Record<string, unknown>;
type PagePart = 'pageInfo' | 'category' | 'attributes' | 'content' | 'internalSearch';

/** What is known of page, campaign and viewer when an event is reported. */
export type DigitalData = {
  page?: Partial<Record<PagePart, Values>>;
  internalCampaign?: Values;
  user?: Values;
  socialInteraction?: Values;
  error?: { name?: string };
};

/** Keeps one such record; parts that are there keep their fields. */
export class DigitalDataConstructor {
  constructor(readonly digitalData: DigitalData) {
    const { page, internalCampaign, user, socialInteraction, error } = digitalData;
    // Existing page parts win because they are spread last. Content and internalSearch get no
    // default, so they stay absent until set.
    Object.assign(digitalData, {
      page: { pageInfo: {}, category: {}, attributes: {}, ...page },
      internalCampaign: internalCampaign ?? {},
      user: user ?? {},
      socialInteraction: socialInteraction ?? {},
      error: error ?? {},
    });
  }

  setPage(values: Values, part: PagePart): void {
    const { page } = this.digitalData;
    // With { a: 1 } stored, values { b: 2 } give { a: 1, b: 2 }; a repeated field takes the new
    // value.
    this.digitalData.page = { ...page, [part]: { ...page?.[part], ...values } };
  }

  setPageInfo = (values: Values) => this.setPage(values, 'pageInfo');
  setPageCategory = (values: Values) => this.setPage(values, 'category');
  setPageAttributes = (values: Values) => this.setPage(values, 'attributes');
  setPageContent = (values: Values) => this.setPage(values, 'content');
  setPageInternalSearch = (values: Values) => this.setPage(values, 'internalSearch');

  resetPageContent(): void {
    delete this.digitalData.page?.content;
  }

  resetPageInternalSearch(): void {
    delete this.digitalData.page?.internalSearch;
  }

  setUserProfile(isLoggedIn: boolean, profileID = ''): void {
    const userStatus = isLoggedIn ? 'logged in' : 'not logged in';
    this.digitalData.user = {
      profile: { attributes: { userStatus }, profileInfo: { profileID } },
    };
  }

  /** The reasons of one page, one after the other. */
  setErrorReason(reason: string): void {
    // After a reset the name is undefined, so the next reason stands alone, without a leading
    // comma.
    const name = this.digitalData.error?.name;
    this.digitalData.error = { name: name ? `${name}, ${reason}` : reason };
  }

  resetErrorReason(): void {
    delete this.digitalData.error?.name;
  }

  setInternalCampaign(impressionid: string): void {
    this.digitalData.internalCampaign = { impressionid };
  }
}
