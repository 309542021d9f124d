/** Leads to the page where the app can be had, and tells it who invites. */
export function invitationLink(landingPage: string, account = '') {
  const text = btoa(String.fromCharCode(...new TextEncoder().encode(account)))
  return `${landingPage}?userId=${text.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '')}`
}
