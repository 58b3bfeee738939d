/** An advertiser's page gets a window of its own, and no hold on ours. */
export function openPage(address: string): void {
  const page = window.open(address, '_blank');
  if (!page) return;
  page.opener = null;
  page.focus();
}

/** What an ad names as its page may be anything, a script too. */
export const isPage = (address?: string): address is string => /^https?:\/\//i.test(address ?? '');
