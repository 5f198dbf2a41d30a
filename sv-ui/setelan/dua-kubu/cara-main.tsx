/*
 * Lets the user choose between the older way of playing and the two-team race for one game. A
 * choice is written straight to the settings unless a live is running; then it waits in local
 * state until the user confirms or cancels. The block stays hidden while the mode is not allowed
 * for this user or the settings have not arrived.
 */
import './dua-kubu.css';
import { useState } from 'react';
import { MODE_MAIN, type ModeMain } from '../../../sv-game/shared/dua-kubu';
import { type IdLomba, LABEL_MODE_MAIN } from '../../inti/model-game/lomba';
import { pakaiKeadaan } from '../../inti/toko';
import { Catatan } from '../../kit';
import { pilihSapaan } from '../../teks/sapaan';
import { BagianKartu, jalurAsetGame, PilihanKartu } from '../kartu';
import { pakaiSetelanGame, ubahAturan } from '../toko';
import { pakaiDuaKubuKhususAdmin, pakaiModeDuaKubu } from './mode';
import type { PropsLomba } from './model';

/**
 * The nested Record types demand a picture for every pair of game and mode, so adding either
 * without one fails to compile.
 */
const GAMBAR_CARA_MAIN: Readonly<Record<IdLomba, Record<ModeMain, string>>> = {
  kualibelanga: { lama: 'balapan.webp', duakubu: 'duakubu.webp' },
  pacu3: { lama: 'splash.webp', duakubu: 'duakubu.webp' },
};

const PERAN_HOST: Readonly<Record<ModeMain, string>> = { lama: 'Host ikut bermain', duakubu: 'Host jadi komentator' };

export const PilKhususAdmin = () => <span className="pil-status warn">Khusus admin</span>;

/** A change of mode restarts the race, so during a live it asks first. */
export function PilihCaraMain({ gameId }: PropsLomba) {
  const { boleh, cara } = pakaiModeDuaKubu(gameId);
  const { data } = pakaiSetelanGame(gameId);
  const khususAdmin = pakaiDuaKubuKhususAdmin();
  // A live state that is not there yet counts as not live, so in that case a change goes through
  // without the question.
  const sedangLive = pakaiKeadaan(({ live }) => Boolean(live?.on));
  // The mode waiting for an answer, or null when no question is open. It is never saved: picking
  // duakubu during a live sets it and leaves the settings alone until the confirm button calls
  // ganti.
  const [tunggu, aturTunggu] = useState<ModeMain | null>(null);
  // This return must stay below all the hooks, since React needs them to run in the same order on
  // every render.
  if (!boleh || !data) return null;

  const label = LABEL_MODE_MAIN[gameId];
  const gambar = (mode: ModeMain) => jalurAsetGame(gameId, GAMBAR_CARA_MAIN[gameId][mode]);

  function ganti(mode: ModeMain) {
    // The question is closed before the comparison, so going back to the current mode also drops a
    // pending choice. Nothing is written in that case, which avoids a needless restart of the
    // race.
    aturTunggu(null);
    if (mode !== cara) ubahAturan({ cara: mode }, gameId);
  }

  return (
    <BagianKartu
      gambar={gambar('duakubu')}
      judul="Cara main"
      info={pilihSapaan(
        `${label.lama}: cara main yang sudah ada. ${label.duakubu}: dua tim berlomba otomatis, host jadi komentator. Gift mengikuti tangga 10 tingkat yang Anda atur.`,
      )}
      kanan={khususAdmin && <PilKhususAdmin />}
    >
      <PilihanKartu
        label="Cara main"
        lebar={220}
        nilai={cara}
        pilihan={MODE_MAIN.map((id) => ({ id, nama: label[id], sub: PERAN_HOST[id], gambar: gambar(id) }))}
        onPilih={(mode) => (sedangLive && mode !== cara ? aturTunggu(mode) : ganti(mode))}
      />
      {tunggu && (
        <Catatan tone="warn" role="alert">
          Sedang live: jendela game dimuat ulang dan lomba dimulai dari awal. Gift yang masuk tetap dihitung.
          <div className="jajar dk-tanya">
            <button type="button" className="btn kecil utama" onClick={() => ganti(tunggu)}>
              Ganti ke {label[tunggu]}
            </button>
            <button type="button" className="btn kecil" onClick={() => aturTunggu(null)}>
              Batal
            </button>
          </div>
        </Catatan>
      )}
      {khususAdmin && <small className="sk-sub">Masih uji: akun lain tetap memakai {label.lama}.</small>}
    </BagianKartu>
  );
}
