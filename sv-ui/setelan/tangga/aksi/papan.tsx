/*
 * Connects the general gift panel editor to the floating actions of the ladder game. Names,
 * pictures, effects and tests are all looked up by team and position, and edits are saved under
 * this game.
 */
import { AKSI_M, KIND_MELAYANG, type SetelanTangga, teksAksiM } from '../../../../sv-game/shared/tangga';
import type { Tim } from '../../../../sv-game/shared/tim';
import { EditorPapanGift } from '../../papan';
import { ubahPapanGame } from '../../papan/halaman';
import { TANGGA, TIM_TANGGA } from '../game';
import { gambarMelayang, kindUjiMelayang } from '../tingkat';

const katalog = (tim: Tim) => KIND_MELAYANG[tim].map((id) => ({ nama: AKSI_M[id].label, gambar: gambarMelayang(id) }));

export function PapanMelayang({ d, simpan }: { d: SetelanTangga; simpan: string }) {
  function coba(tim: Tim, i: number) {
    // Position `i` links an action to its coin price. The prices are one list for both teams, so
    // the order in `KIND_MELAYANG` must match the panel's slots.
    const km = KIND_MELAYANG[tim][i];
    // The test uses the price set in the panel.
    void TANGGA.uji.aksi(kindUjiMelayang(km), 1, d.papan.koin[i], '', km);
  }
  return (
    <EditorPapanGift
      gid="tangga"
      papan={d.papan}
      katalog={{ maju: katalog('maju'), mundur: katalog('mundur') }}
      namaTim={{ maju: TIM_TANGGA.maju.judul, mundur: TIM_TANGGA.mundur.judul }}
      efek={(tim, i) => teksAksiM(KIND_MELAYANG[tim][i], 1, d.papan.koin[i], d)}
      warna={TANGGA.warna}
      simpan={simpan}
      onUbah={(ubah) => ubahPapanGame(ubah, 'tangga')}
      onCoba={coba}
    />
  );
}
