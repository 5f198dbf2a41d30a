/*
 * Starts the shared two-camp page with this race's settings, look, sound and game builder. The
 * shared runner receives two hooks besides: one loads the art for a built game, the other attaches
 * the demo and the test panel. The test panel's return type also shapes the handle that tests use.
 */
import { GAME_ID, NAMA, setelanBawaan } from '../../../shared/pacu3';
import { tipsIkut } from '../../dua-kubu/halaman/cara';
import { mulaiDuaKubu, type PeganganDuaKubu } from '../../dua-kubu/halaman/jalankan';
import type { CaraDuaKubu } from '../../dua-kubu/halaman/tipe';
import { GUDANG_PACU3, KREDIT_PACU3, LANGIT_MUAT_PACU3 } from '../bersama';
import { RUPA_PACU3 } from '../rupa';
import { muatAsetLomba, rakitSeniPacu3 } from '../seni';
import { buatSuaraPacu3 } from '../suara';
import { buatGameDuaKubuPacu3, type GameDuaKubuPacu3 } from './game';
import { muatSeniDuaKubuPacu3 } from './seni/muat';
import { kosongkanStikerDuaKubuPacu3 } from './seni/stiker';
import { buatDemoDuaKubuPacu3 } from './uji/demo';
import { pasangPanelUjiDuaKubuPacu3 } from './uji/penguji';

export type PeganganDuaKubuPacu3 = PeganganDuaKubu<GameDuaKubuPacu3> & {
  uji: ReturnType<typeof pasangPanelUjiDuaKubuPacu3>;
};

/**
 * The two outer groups of tips are fixed; those between them follow the way of joining that `cara`
 * describes.
 */
const tipsMuat = (cara: CaraDuaKubu) => [
  'Dua kubu berlomba otomatis: Tim KAWAN di lajur dekat, Tim LAWAN di lajur jauh',
  ...tipsIkut(cara, 'ikut'),
  'Pendukung duduk sebagai anak pacu di jalur timnya',
  'Waktu habis: jalur yang di depan menang',
];

/** The long-boat race's page in the two-camp mode. */
export const mulaiDuaKubuPacu3 = (): Promise<void> =>
  mulaiDuaKubu({
    id: GAME_ID,
    judul: NAMA,
    bawaan: setelanBawaan(),
    gudang: GUDANG_PACU3,
    hud: {
      warna: RUPA_PACU3,
      muat: {
        judul: NAMA.toUpperCase(),
        subjudul: 'Dua Kubu · dipandu host',
      },
      langit: LANGIT_MUAT_PACU3,
      tips: tipsMuat,
      kredit: KREDIT_PACU3,
    },
    buatSuara: buatSuaraPacu3,
    buatGame: buatGameDuaKubuPacu3,
    // The sound's loading is started but not awaited, so the art can be ready before it. The
    // returned promise fails if either picture load fails.
    async muatSeni(game, opsi) {
      void game.adegan.suaraDK.muat();
      // The river does not wait for the animals.
      await Promise.all([muatAsetLomba(opsi).then(rakitSeniPacu3), muatSeniDuaKubuPacu3()]);
      // This waits for both loads, so that stickers asked for from here on can use the loaded
      // pictures.
      kosongkanStikerDuaKubuPacu3();
    },
    // The demo's step is hooked into the game, so it advances with the game and needs no timer
    // here. Without `info.demo` it stays null.
    pasangAlat(game, { info, loop, panel }) {
      const demo = info.demo ? buatDemoDuaKubuPacu3(game.inti) : null;
      if (demo) game.tambahKait(demo.langkah);
      return { demo, uji: pasangPanelUjiDuaKubuPacu3(panel, game, loop) };
    },
  });
