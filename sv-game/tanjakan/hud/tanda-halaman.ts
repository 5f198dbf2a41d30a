/** What shows in one of the page's layers while others make room for it; `3d` is the view itself. */
type Tanda = '3d' | 'start' | 'adu' | 'duel' | 'war' | 'hitung' | 'tembok';

/**
 * Says so by a class of the page, `tn-…`. A style that looked for it with `:has()` would make the browser style half of the
 * page anew with every card that comes.
 */
export function tandaiHalaman(tanda: Tanda, ada: boolean) {
  document.documentElement.classList.toggle(`tn-${tanda}`, ada);
}
