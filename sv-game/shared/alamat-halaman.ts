import { keRekam } from './bersih/saring';

/** The ways to draw the tanjakan game. */
export const TAMPILAN = ['3d', '2.5d', '2d'] as const;
export type Tampilan = (typeof TAMPILAN)[number];

/** The view that tanjakan's rules name, null when they name none. */
export function tampilanDariAturan(aturan: unknown): Tampilan | null {
  const { tampilan, versiPilih } = keRekam(aturan);
  if (!tampilan) return null;
  if (tampilan !== '2.5d') return '3d';
  return versiPilih === '2d' ? '2d' : '2.5d';
}

/** The rule by which a game's page chooses what it loads; its address has a field of that name. */
const MEDAN_MODE: Readonly<Record<string, string>> = { tangga: 'versi', kualibelanga: 'cara', pacu3: 'cara' };

/** What an address says of the rules, so that the page loads the right view, version or mode at once. */
export function alamatHalaman(game: string, aturan: unknown): Record<string, string> {
  const [medan, nilai] =
    game === 'tanjakan'
      ? ['tampilan', tampilanDariAturan(aturan)]
      : [MEDAN_MODE[game], keRekam(aturan)[MEDAN_MODE[game]]];
  return medan && typeof nilai === 'string' ? { [medan]: nilai } : {};
}
