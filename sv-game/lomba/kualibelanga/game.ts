/*
 * Builds the sack race on top of the shared race engine. One stage object, pentas, is made from
 * the options; the listeners for throws, reactions, gift cards, banners and sound are attached to
 * it first, and then buatGameLomba gets it together with a set of hooks. What the step hooks
 * change in the stage's state is there for the drawing hook to read, with no other hand-over
 * between them.
 */
import { ATURAN_BAWAAN, cleanOverlay } from '../../shared/kualibelanga';
import { buatGameLomba, type GameLomba } from '../mesin/halaman/game';
import { panaskanHurufLomba } from '../mesin/halaman/pemanasan';
import type { OpsiGameLomba } from '../mesin/halaman/tipe';
import type { KartuGiftLomba } from '../mesin/pentas';
import * as Adegan from './adegan';
import { gambarBingkaiKualibelanga } from './adegan/bingkai';
import { gambarLatarKualibelanga, langkahPenontonKualibelanga, tambahPenontonKualibelanga } from './dunia';
import {
  daftarPemanasanStikerLomba,
  dengarGiftKartuLomba,
  langkahAngkaTunda,
  langkahKartuMengalah,
  pasangSpandukLomba,
} from './hud';
import { buatPentasKualibelanga, type PentasKualibelanga } from './pentas';
import { daftarPemanasanKualibelanga, ID_ATLAS_KUALIBELANGA, panaskanSpriteLomba } from './seni';
import type { SuaraKualibelanga } from './suara';
import { buatSkenarioKualibelanga, type SkenarioKualibelanga } from './uji/skenario';

export type GameKualibelanga = GameLomba<PentasKualibelanga, SkenarioKualibelanga>;

const splashBesar = ({ jenis }: KartuGiftLomba) => jenis === 'besar';

/** The sack race with its scene, cards and sound at work. */
export function buatGameKualibelanga(opsi: OpsiGameLomba<SuaraKualibelanga>): GameKualibelanga {
  // The spread alone would pass a missing aturan on, so the defaults are filled in here; rules
  // that the caller does give are used as they are.
  const pentas = buatPentasKualibelanga({ ...opsi, aturan: opsi.aturan ?? ATURAN_BAWAAN });
  const { inti, ctx } = pentas.konteks;
  Adegan.dengarLemparanLomba(pentas);
  Adegan.pasangReaksiKualibelanga(pentas);
  dengarGiftKartuLomba(pentas);
  pasangSpandukLomba(pentas);
  opsi.suara?.pasang(inti, pentas.keadaan);

  return buatGameLomba(
    pentas,
    {
      cleanOverlay,
      buatSkenario: buatSkenarioKualibelanga,
      // The kind of input is itself the name of a method on inti, so a new kind needs a method of
      // the same name there.
      masukan: (jenis, t) => inti[jenis](t),
      langkahAdegan(dt) {
        Adegan.perbaruiGayaPelariKualibelanga(pentas, dt);
        Adegan.perbaruiPoseKualibelanga(pentas, dt);
      },
      langkahHud: () => langkahAngkaTunda(pentas),
      langkahPenonton(dt) {
        langkahKartuMengalah(pentas, dt);
        langkahPenontonKualibelanga(pentas, dt);
      },
      // True as long as at least one card in the splash list is a big one; other kinds do not
      // count.
      tutupKomentar: () => pentas.keadaan.splash.some(splashBesar),
      gambar: () => gambarBingkaiKualibelanga(pentas),
      pulihVisual: () => Adegan.pulihkanAdeganKualibelanga(pentas),
      saatGabung: (nama, tim) => tambahPenontonKualibelanga(pentas, nama, tim),
      teksRantai: () => `MULUS ×${pentas.keadaan.host.rantai}`,
      // Hands over functions instead of running them, so that the caller decides when each piece
      // of warming up happens.
      daftarPemanasan: () => [
        ...daftarPemanasanKualibelanga(),
        () => gambarLatarKualibelanga(pentas),
        ...daftarPemanasanStikerLomba(pentas),
        () => panaskanHurufLomba(ctx),
        () => panaskanSpriteLomba(ctx, ID_ATLAS_KUALIBELANGA),
      ],
    },
    opsi,
  );
}
