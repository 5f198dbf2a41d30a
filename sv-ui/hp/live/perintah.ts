import { adalahRekam } from '../../../sv-game/shared/bersih/saring';

/** What other screens may ask of the live page while it runs behind them. */
export interface PerintahLive {
  /** Game sound on or off. */
  suara?: boolean;
  /** Open the drawer. */
  laci?: boolean;
}

type Pendengar = (perintah: PerintahLive) => void;

const pendengar = new Set<Pendengar>();
/** Commands that came while no live page listened. */
let tertahan: PerintahLive | null = null;

export function kirimPerintahLive(perintah: PerintahLive): void {
  if (!adalahRekam(perintah)) return;
  if (pendengar.size === 0) {
    tertahan = { ...tertahan, ...perintah };
    return;
  }
  for (const dengar of [...pendengar]) {
    try {
      dengar(perintah);
    } catch {}
  }
}

/** Returns the function that ends the subscription. */
export function dengarPerintahLive(dengar: Pendengar): () => void {
  pendengar.add(dengar);
  const lama = tertahan;
  tertahan = null;
  if (lama) dengar(lama);
  return () => void pendengar.delete(dengar);
}
