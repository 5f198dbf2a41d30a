import type { BarisPanduan } from '../../../sv-game/shared/aturan/event';
import type { AturanGame, CaraMain } from '../aturan-game';
import { aksiDari, type Katalog, pesanDenganPanduan } from './umum';

interface OpsiLomba<S> extends Pick<AturanGame<S>, 'nama' | 'bersihkan' | 'bawaan'> {
  AKSI: Katalog;
  panduan(setelan: S): BarisPanduan[];
  /** How the race reads gifts and free actions: by a list of rules, or by the board. */
  klasik(setelan: S): Omit<CaraMain, 'pesanSetelan'>;
}

/** The rules of a race. Its page shows the viewers' levels, and would count a test like a gift. */
export function buatAturanLomba<S extends { aturan: unknown; overlay: unknown }>(opsi: OpsiLomba<S>): AturanGame<S> {
  const { nama, bersihkan, bawaan, AKSI, panduan, klasik } = opsi;
  return {
    nama,
    bersihkan,
    bawaan,
    main: (setelan) => ({ ...klasik(setelan), pesanSetelan: () => pesanDenganPanduan(setelan, panduan(setelan)) }),
    aksi: aksiDari(AKSI),
    koinPenonton: true,
    tolakUjiSaatLive: true,
  };
}
