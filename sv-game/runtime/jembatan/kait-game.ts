import { aturBisuSuara } from '../../shared/suara/berkas';
import { jembatanAktif, type KontrolGame } from './jembatan-aktif';

/** Lets the phone app switch the game's quality and sound; outside its frame nothing happens. */
export const daftarkanKeHost = (kontrol: KontrolGame) => jembatanAktif()?.pasang(kontrol);

/** Calls the function whenever the phone app shows the game again; returns a remover. */
export function pasangSaatTampak(
  fungsi: () => void,
  { dokumen = document, jendela = window }: { dokumen?: Document; jendela?: Window } = {},
): () => void {
  if (!jembatanAktif()) return () => {};
  const saatBerubah = () => {
    if (!dokumen.hidden && jembatanAktif()?.tampak !== false) fungsi();
  };
  dokumen.addEventListener('visibilitychange', saatBerubah);
  jendela.addEventListener('sv-tampak', saatBerubah);
  return () => {
    dokumen.removeEventListener('visibilitychange', saatBerubah);
    jendela.removeEventListener('sv-tampak', saatBerubah);
  };
}

/** What a game's sound engine offers to the switch. */
export interface SasaranSuara {
  /** Starts or resumes the game's sound. */
  siap(): void;
  readonly ctx?: AudioContext | null;
}

export interface SaklarSuara {
  readonly bisu: boolean;
  /** Starts the sound unless muted; games call it on every user gesture and when shown again. */
  buka(): void;
  setSuara(on: boolean): void;
}

/** The sound switch of a game; `mati` starts it muted. */
export function pasangSaklarSuara(
  sasaran: SasaranSuara | null | undefined,
  { mati = false }: { mati?: boolean } = {},
): SaklarSuara {
  let bisu = mati;

  function tidurkan() {
    const ctx = sasaran?.ctx;
    if (ctx && ctx.state !== 'closed') ctx.suspend().catch(() => {});
  }

  function setSuara(on: boolean) {
    bisu = !on;
    aturBisuSuara(bisu);
    if (on) sasaran?.siap();
    else tidurkan();
  }

  // The engine is set up even when muted, so that the streamer hears it as soon as it is switched on.
  sasaran?.siap();
  aturBisuSuara(bisu);
  if (bisu) tidurkan();
  return {
    get bisu() {
      return bisu;
    },
    buka() {
      if (!bisu) sasaran?.siap();
    },
    setSuara,
  };
}
