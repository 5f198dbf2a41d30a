/*
 * Assembles the game's tester from the engine's shared one, adding this game's status fields,
 * asset report and scenarios. `pasangPengujiKualibelanga` publishes it globally and, if the tools
 * ask for a panel, also builds the buttons, which run the same scenarios.
 */
import { tombolUji } from '../../../runtime/panel-skenario';
import { NAMA } from '../../../shared/kualibelanga';
import { pasangPanelSkenario } from '../../mesin/uji/panel';
import { type AlatPenguji, buatPengujiLomba, statusUjiLomba } from '../../mesin/uji/penguji';
import { tombolUmumLomba } from '../../mesin/uji/tombol';
import type { GameKualibelanga } from '../game';
import type { PentasKualibelanga } from '../pentas';
import { memoriGambarLomba, memoriTintLomba, seniTersediaLomba, statusAsetLomba } from '../seni';
import { BUS_SUARA_KUALIBELANGA } from '../suara';
import { memoriStikerLomba } from '../tokoh/stiker';

/**
 * The game's own fields come after the shared status, so they win if a name occurs in both.
 */
const statusUjiKualibelanga = (pentas: PentasKualibelanga) => ({
  ...statusUjiLomba(pentas),
  mulus: pentas.keadaan.host.rantai,
  gaya: pentas.keadaan.vis.gaya,
  ekspresi: pentas.keadaan.vis.ekspresi,
  belangaX: Math.round(pentas.xSaingan()),
});

const buatPenguji = (game: GameKualibelanga, alat: AlatPenguji) => ({
  ...buatPengujiLomba(game, alat, {
    // Status and assets are passed as functions, so every query reads the state of that moment.
    status: () => statusUjiKualibelanga(game.pentas),
    aset: () => ({ ...statusAsetLomba(), seni: seniTersediaLomba() }),
    memori: { gambar: memoriGambarLomba, tint: memoriTintLomba, stiker: memoriStikerLomba },
    bunyi: BUS_SUARA_KUALIBELANGA,
  }),
  hujanRose: game.skenario.hujanRose,
  pawai: game.skenario.pawai,
  lepas: game.inti.lepas,
});

/**
 * Derived from the builder, so a member added there appears in the type of the global too.
 */
export type UjiKualibelanga = ReturnType<typeof buatPenguji>;

declare global {
  // It has to be `var`: a `let` or `const` would not become a property of `globalThis` for the
  // type checker.
  var KB_UJI: UjiKualibelanga;
}

function pasangPanel(game: GameKualibelanga, alat: AlatPenguji) {
  const { skenario } = game;
  const umum = tombolUmumLomba(game);
  pasangPanelSkenario(game, alat, {
    id: 'kbSkenario',
    nama: NAMA,
    bunyi: BUS_SUARA_KUALIBELANGA,
    banyak: [umum.combo, tombolUji('Hujan Rose', skenario.hujanRose), umum.banjir, ...umum.duel],
    lomba: [
      umum.salip,
      umum.akhir,
      ...umum.finis,
      tombolUji('PAWAI (10 koin)', () => skenario.pawai('maju')),
      tombolUji('REKOR MULUS', skenario.rekor),
      ...umum.ulang,
    ],
    alat: umum.alat,
  });
}

/** Publishes the tester as `KB_UJI`, on every page. */
export function pasangPengujiKualibelanga(game: GameKualibelanga, alat: AlatPenguji): UjiKualibelanga {
  // Set before the panel is built and regardless of `berpanel`.
  globalThis.KB_UJI = buatPenguji(game, alat);
  if (alat.berpanel) pasangPanel(game, alat);
  return KB_UJI;
}
