/*
 * Describes this game to the shared two-camp launcher: its texts and colours, the loading screen,
 * and the functions that build the sound, the game, the art and the test tools. The launcher hands
 * the built game back to muatSeni and pasangAlat, which use the handles that the game builder
 * added.
 */
import { GAME_ID, NAMA, SUBJUDUL, setelanBawaan } from '../../../shared/kualibelanga';
import { tipsIkut } from '../../dua-kubu/halaman/cara';
import { mulaiDuaKubu, type PeganganDuaKubu } from '../../dua-kubu/halaman/jalankan';
import type { CaraDuaKubu } from '../../dua-kubu/halaman/tipe';
import type { MesinSuaraLomba } from '../../mesin/suara';
import { GUDANG_KUALIBELANGA } from '../potret';
import { RUPA_KUALIBELANGA } from '../rupa';
import { KREDIT_KUALIBELANGA, LANGIT_MUAT_KUALIBELANGA } from '../sampul';
import { muatAsetLomba, rakitSeniKualibelanga } from '../seni';
import { buatSuaraKualibelanga } from '../suara';
import { buatGameDuaKubuKualibelanga, type GameDuaKubuKualibelanga } from './game';
import { buatDemoDuaKubuKualibelanga } from './uji/demo';
import { pasangPanelUjiDuaKubuKualibelanga } from './uji/panel';

/**
 * The panel's type follows its builder, so a change there reaches the users of this handle, the
 * browser test among them.
 */
export type PeganganDuaKubuKualibelanga = PeganganDuaKubu<GameDuaKubuKualibelanga> & {
  panel: ReturnType<typeof pasangPanelUjiDuaKubuKualibelanga>;
};

const tipsMuat = (cara: CaraDuaKubu) => [
  'Dua kubu berlomba bersama, host jadi komentator',
  // Not the first: the streamer's own words are still on their way then.
  ...tipsIkut(cara, 'ikut tim'),
  'Waktu habis: yang di depan menang',
  'Tingkat besar mendorong sekaligus menahan pelari lawan',
];

export const mulaiDuaKubuKualibelanga = (): Promise<void> =>
  mulaiDuaKubu<GameDuaKubuKualibelanga, MesinSuaraLomba>({
    id: GAME_ID,
    judul: NAMA,
    bawaan: setelanBawaan(),
    gudang: GUDANG_KUALIBELANGA,
    hud: {
      warna: RUPA_KUALIBELANGA,
      muat: {
        judul: 'KUALI vs BELANGA',
        subjudul: `Dua Kubu · ${SUBJUDUL}`,
      },
      langit: LANGIT_MUAT_KUALIBELANGA,
      tips: tipsMuat,
      kredit: KREDIT_KUALIBELANGA,
    },
    buatSuara: buatSuaraKualibelanga,
    buatGame: buatGameDuaKubuKualibelanga,
    // Both loads run side by side, but the art is put together only when both are done. The
    // portraits are dropped last, so none painted from the earlier art stays in use. If either
    // load fails, neither step runs.
    async muatSeni(game, opsi) {
      await Promise.all([muatAsetLomba(opsi), game.muatSeniDk()]);
      rakitSeniKualibelanga();
      game.segarkanSeni();
    },
    // The demo exists only when the page asks for it, and it is short only for the exact value
    // pendek=1. The panel's builder is called either way.
    pasangAlat: (game, { info, loop, panel }) => ({
      demo: info.demo ? buatDemoDuaKubuKualibelanga(game, { pendek: info.q.get('pendek') === '1' }) : null,
      panel: pasangPanelUjiDuaKubuKualibelanga(panel, game, { loop }),
    }),
  });
