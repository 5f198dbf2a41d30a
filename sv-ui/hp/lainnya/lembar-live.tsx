/*
 * Two sheets that set what the next live starts with: the picture quality of one game, and a
 * single switch for either the face bubble or the comments. Each sheet reads the stored value once
 * when it opens and keeps it in local state. A change updates that state and is handed to the save
 * function in the same handler, so no confirm button is needed.
 */
import { useState } from 'react';
import {
  daftarGameHp,
  KUALITAS_HP,
  type KualitasHp,
  kualitasHp,
  LABEL_KUALITAS,
  simpanKualitasHp,
} from '../../inti/katalog/game-hp';
import { buatRuteHp } from '../../inti/rute';
import { pakaiKeadaan } from '../../inti/toko';
import { BarisAturHp, LembarHp, SakelarHp, SegmenHp } from '../../kit/hp';
import { TEKS_HP } from '../../teks/teks-hp';
import { bacaSakelarHp, simpanSakelarHp } from '../host/live-ponsel';
import { mintaIzinKamera } from '../live/kamera';

// What the next live begins with; during a live the same is changed in its drawer.

export interface PropsLembarKualitas {
  gameId: string;
  onTutup: () => void;
}

export function LembarKualitas({ gameId, onTutup }: PropsLembarKualitas) {
  // An empty id, or one that is not among the offered games, finds nothing; the sheet then shows a
  // link to the game list instead of the control.
  const game = pakaiKeadaan(daftarGameHp).find(({ id }) => id === gameId);
  // The stored quality is read on mount only, so a different `gameId` needs a new mount to show
  // its own value.
  const [kualitas, aturKualitas] = useState<KualitasHp>(() => (gameId ? kualitasHp(gameId) : 'sedang'));
  const pilih = (baru: KualitasHp) => {
    aturKualitas(baru);
    simpanKualitasHp(gameId, baru);
  };
  return (
    <LembarHp judul={TEKS_HP.kualitasJudul} onTutup={onTutup}>
      {game ? (
        <>
          <p>{TEKS_HP.kualitasUntuk(game.name)}</p>
          <SegmenHp
            label={TEKS_HP.kualitasJudul}
            pilihan={KUALITAS_HP.map((satu) => [satu, LABEL_KUALITAS[satu]] as const)}
            nilai={kualitas}
            onPilih={pilih}
          />
          <p className="redup">{TEKS_HP.kualitasIsi}</p>
        </>
      ) : (
        <>
          <p>{TEKS_HP.pilihGameDulu}</p>
          <a className="btn utama" href={buatRuteHp('game')} onClick={onTutup}>
            Pilih game
          </a>
        </>
      )}
    </LembarHp>
  );
}

/**
 * `isi` is a function in both entries, so the sheet can call it with the game id although the face
 * text needs none.
 */
const SAKELAR = {
  wajah: { ikon: 'video', judul: 'Gelembung wajah', isi: () => TEKS_HP.wajahIsi },
  komentar: { ikon: 'komentar', judul: 'Komentar di layar', isi: TEKS_HP.komentarIsi },
};

export interface PropsLembarWajahKomentar {
  id: string;
  gameId: string;
  onTutup: () => void;
}

export function LembarWajahKomentar({ id, gameId, onTutup }: PropsLembarWajahKomentar) {
  // Any id other than 'wajah' becomes 'komentar', so the lookup in SAKELAR cannot miss.
  const nama = id === 'wajah' ? 'wajah' : 'komentar';
  const { ikon, judul, isi } = SAKELAR[nama];
  const [on, aturOn] = useState(() => bacaSakelarHp(nama));
  const [pesan, aturPesan] = useState('');
  const ubah = async (baru: boolean) => {
    aturPesan('');
    // Only switching the face on asks for the camera. A refusal returns before the state and the
    // stored value change, so the switch stays off and the message appears.
    if (nama === 'wajah' && baru && !(await mintaIzinKamera())) return aturPesan(TEKS_HP.izinKameraDitolak);
    aturOn(baru);
    simpanSakelarHp(nama, baru);
  };
  return (
    <LembarHp judul={judul} onTutup={onTutup}>
      <BarisAturHp ikon={ikon} judul={judul} isi={isi(gameId)}>
        <SakelarHp on={on} onChange={ubah} label={judul} />
      </BarisAturHp>
      {pesan && <p role="status">{pesan}</p>}
    </LembarHp>
  );
}
