export function isVip(memberType: string | null | undefined): boolean {
  return memberType === 'Black' || memberType === 'Solitaire';
}

/** The rewards programme is offered in no country at present. */
export function isShowCorvaneRewards(_countryCode?: string): boolean {
  return false;
}
