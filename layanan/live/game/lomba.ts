import type { BarisPanduan } from '../../../sv-game/shared/aturan/event';
import type { GameDuaKubu } from '../../../sv-game/shared/dua-kubu';
import type { AturanGame, CaraMain } from '../aturan-game';
import { bacaHasil } from '../hasil';
import { aksiDuaKubu, bacaHasilDuaKubu, mainDuaKubu, type SetelanDuaKubu } from './dua-kubu';
import { aksiDari, type Katalog, pesanDenganPanduan } from './umum';

interface OpsiLomba<S> extends Pick<AturanGame<S>, 'nama' | 'bersihkan' | 'bawaan'> {
  id: GameDuaKubu;
  AKSI: Katalog;
  panduan(setelan: S): BarisPanduan[];
  /** How the race reads gifts and free actions: by a list of rules, or by the board. */
  klasik(setelan: S): Omit<CaraMain, 'pesanSetelan'>;
}

/** The rules of a race. Its page shows the viewers' levels, and would count a test like a gift. */
export function buatAturanLomba<S extends SetelanDuaKubu & { overlay: unknown }>(opsi: OpsiLomba<S>): AturanGame<S> {
  const { id, nama, bersihkan, bawaan, AKSI, panduan, klasik } = opsi;
  const aksiKlasik = aksiDari(AKSI);
  return {
    nama,
    bersihkan,
    bawaan,
    main: (setelan) => ({
      ...(setelan.aturan.cara === 'duakubu' ? mainDuaKubu(setelan) : klasik(setelan)),
      pesanSetelan: () => pesanDenganPanduan(setelan, panduan(setelan)),
    }),
    aksi: (kind) => aksiKlasik(kind) ?? aksiDuaKubu(id, kind),
    // By the message and not by the settings: a result may arrive after its mode was left.
    hasil: (pesan) => (pesan.cara === 'duakubu' ? bacaHasilDuaKubu(pesan) : bacaHasil(pesan)),
    koinPenonton: 'sebelum',
    tolakUjiSaatLive: true,
  };
}
