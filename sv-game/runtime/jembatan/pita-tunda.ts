import './pita-tunda.css';
import { adalahPesanGame } from '../../shared/live/pesan';
import { JAM_TAMPIL, type Jam } from '../jam';
import { pasangLapis } from './lapis';

const TEKS_TUNDA = 'Efek gift yang tertunda sedang diputar.';
const SEMBUNYI_MS = 2_000;
/** The service that would tell of the end may be gone by then. */
const TAMPIL_MAKS_MS = 30_000;

export interface PitaTunda {
  pesan(pesan: unknown): void;
  readonly tampil: boolean;
  /** Hides at once. */
  lepas(): void;
}

/** Decides when to tell the viewers that gift effects which the service held back are played now. */
export function createPitaTunda({
  jam = JAM_TAMPIL,
  gambar,
}: {
  jam?: Jam;
  gambar?(tampil: boolean): void;
} = {}): PitaTunda {
  let tampil = false;
  let waktu: unknown;

  function ubah(baru: boolean) {
    jam.clearTimeout(waktu);
    if (baru === tampil) return;
    tampil = baru;
    gambar?.(tampil);
  }

  return {
    pesan(pesan) {
      if (!adalahPesanGame(pesan) || pesan.t !== 'tn_tunda') return;
      jam.clearTimeout(waktu);
      if (pesan.putar === true) {
        ubah(true);
        waktu = jam.setTimeout(() => ubah(false), TAMPIL_MAKS_MS);
      } else if (tampil) waktu = jam.setTimeout(() => ubah(false), SEMBUNYI_MS);
    },
    get tampil() {
      return tampil;
    },
    lepas: () => ubah(false),
  };
}

/** The ribbon over the game. */
export function pasangPitaTunda({ dokumen = document }: { dokumen?: Document } = {}): PitaTunda {
  const lapis = pasangLapis(dokumen);
  if (!lapis) return createPitaTunda();
  const pita = dokumen.createElement('div');
  pita.className = 'sv-pita-tunda';
  pita.setAttribute('role', 'status');
  pita.textContent = TEKS_TUNDA;
  lapis.append(pita);
  return createPitaTunda({ gambar: (tampil) => pita.classList.toggle('on', tampil) });
}
