/*
 * Draws the panel that sends test gifts in the two-camp mode, and the row that resets the VS
 * score. The panel reads the ladder from the game's settings, builds one button per tier for each
 * side, and sends through a wrapper that limits the coins. Its value text comes from
 * putuskanGiftDuaKubu, the shared rule for what a gift does. The reset takes another path, a
 * direct call to the game window.
 */
import '../bersama/bilah.css';
import { putuskanGiftDuaKubu } from '../../../sv-game/shared/dua-kubu';
import { KIND_TINGKAT, LIKE } from '../../../sv-game/shared/lomba';
import { formatAngka } from '../../inti/dasar/angka';
import type { IdLomba } from '../../inti/model-game/lomba';
import { tampilkanToast } from '../../inti/toko';
import { TombolYakin } from '../../kit';
import { WARNA_PAPAN_BIRU } from '../papan/logika';
import { pakaiSetelanGame } from '../toko';
import { panggilGame } from '../toko/coba';
import { buatUjiGame, PanelUjiGift, type UjiGame } from '../uji';
import { ambilAturanDuaKubu, type PropsLomba, teksJarakMeter, teksTahan, teksTimDuaKubu } from './model';

const BATAS_KOIN_UJI_DUA_KUBU = 50_000;
/**
 * Counted from 1, so the panel's starting amount is koin[5] of the ladder.
 */
const TINGKAT_KOIN_AWAL = 6;

/** The window puts a test gift on its own ladder by the coins, so every tier is sent as its side's first kind. */
export function ujiDuaKubu(gameId: IdLomba): UjiGame {
  const uji = buatUjiGame(gameId);
  return {
    ...uji,
    // Only the coins are altered on the way: a missing amount becomes 0, and 60,000 is sent as
    // 50,000.
    aksi: (kind, n, koin = 0, gratis) => uji.aksi(kind, n, Math.min(koin, BATAS_KOIN_UJI_DUA_KUBU), gratis),
  };
}

export function UjiGiftDuaKubu({ gameId }: PropsLomba) {
  // Read through the hook, so an edited ladder redraws the tier buttons and the value text.
  const { tangga, mKoin } = ambilAturanDuaKubu(pakaiSetelanGame(gameId).data);
  function nilai(koin: number): string {
    const { tingkat, meterSatu, tahan } = putuskanGiftDuaKubu({ koin }, tangga, mKoin);
    return `tingkat ${tingkat}, +${teksJarakMeter(meterSatu)}${teksTahan(', tahan', tahan)}`;
  }
  return (
    <PanelUjiGift
      uji={ujiDuaKubu(gameId)}
      idKoin={`dkCobaKoin_${gameId}`}
      warna={WARNA_PAPAN_BIRU}
      judul={(sisi) => teksTimDuaKubu(gameId, sisi)}
      tingkat={(sisi) =>
        tangga.koin.map((koin, i) => ({
          kind: KIND_TINGKAT[sisi][0],
          koin,
          title: `Tingkat ${i + 1}: gift ${formatAngka(koin)} koin`,
        }))
      }
      like={LIKE}
      gratisLike="like"
      titleCombo="10 gift tingkat 1 sekaligus (combo)"
      koinAwal={tangga.koin[TINGKAT_KOIN_AWAL - 1]}
      nilai={nilai}
    />
  );
}

async function resetSkorVs(gameId: IdLomba): Promise<void> {
  const teks = { gagal: 'Skor VS gagal diubah', jendela_game_tertutup: 'Buka jendela game dulu.' };
  // The toast waits for the call's result and appears only if that is truthy; `teks` supplies the
  // wording for a failed call and for a closed game window.
  if (await panggilGame(gameId, 'win', { aksi: 'reset' }, teks)) tampilkanToast('Skor VS kembali 0–0');
}

export const SkorVs = ({ gameId }: PropsLomba) => (
  // biome-ignore lint/a11y/useSemanticElements: a row with a button, not a form.
  <div className="sk-bilah" role="group" aria-label="Skor VS">
    <b>Skor VS</b>
    <TombolYakin
      class="btn kecil ujung"
      confirmText="Klik lagi: skor VS jadi 0–0"
      onConfirm={() => void resetSkorVs(gameId)}
    >
      Reset skor VS
    </TombolYakin>
    <small>
      {teksTimDuaKubu(gameId, 'maju')} VS {teksTimDuaKubu(gameId, 'mundur')}: kubu yang di depan saat waktu habis
      mendapat +1. Seri: skor tetap.
    </small>
  </div>
);
