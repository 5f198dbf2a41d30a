import './klasik.css';
import type { ReactNode } from 'react';
import { samaIsi } from '../../inti/dasar/banding';
import { ambilDefinisiGame, type DokumenGame } from '../../inti/model-game/definisi';
import { tampilkanToast } from '../../inti/toko';
import { KepalaHalaman, TombolYakin } from '../../kit';
import { BilahBawaanAdmin } from '../bersama/bawaan-admin';
import { BelumDimuat } from '../bersama/belum-dimuat';
import { gayaWarnaPapan } from '../papan/logika';
import { pakaiSetelanGame, ubahSetelanGame } from '../toko';
import type { GameKlasik } from './game';

/** No page sets the version, so it is no change of the streamer's. */
const yangDibanding = ({ events, papan, join, aturan: { versi: _, ...aturan } }: DokumenGame) => [
  events,
  papan,
  aturan,
  join,
];

/** The rules have a reset of their own: after this one the page may still count as changed. */
function kembalikanAksi(id: string, bawaan: DokumenGame): void {
  ubahSetelanGame(({ aturan, overlay }) => ({ ...bawaan, aturan, overlay }), id);
  tampilkanToast('Aksi game kembali ke bawaan Sorvani.');
}

interface PropsBingkaiAksi {
  game: GameKlasik;
  /** As the catalogue has it. */
  nama: string;
  sub: string;
  /** Shown once the settings are there. */
  children: ReactNode;
}

/** The head with its reset, around the game's content. */
export function BingkaiAksi({ game: { id, warna }, nama, sub, children }: PropsBingkaiAksi) {
  const { data, error } = pakaiSetelanGame<string>(id);
  const def = ambilDefinisiGame(id);
  const bawaan: DokumenGame = def.setelanBawaan();
  const sama = data && samaIsi(yangDibanding(data), yangDibanding(bawaan));
  return (
    <div className="sk-halaman" style={gayaWarnaPapan(warna)}>
      <KepalaHalaman crumb={`${nama || def.nama} › Permainan › Aksi game`} title="Aksi game" sub={sub}>
        <span className={sama ? 'pil-status' : 'pil-status kl-diubah'}>
          {sama ? `BAWAAN ${def.VERSI_BAWAAN}` : 'SUDAH DIUBAH'}
        </span>
        {data && !sama && (
          <TombolYakin
            class="btn kecil"
            confirmText="Klik lagi: aksi kembali ke bawaan"
            onConfirm={() => kembalikanAksi(id, bawaan)}
          >
            Kembalikan ke bawaan
          </TombolYakin>
        )}
      </KepalaHalaman>
      <BilahBawaanAdmin id={id} />
      {data ? children : <BelumDimuat error={error} apa="aksi game" />}
    </div>
  );
}
