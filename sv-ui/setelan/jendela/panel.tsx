/*
 * Draws the settings panel for one game's window: a preview with a status pill, the open and close
 * buttons, the WIN block, cards for layout and quality, and the steps for a broadcast program.
 * `PanelJendelaGame` finds the definition and mounts `Panel`, which gets choices and window state
 * as one object from `pakaiPilihanJendela` and passes it on to `pil` and the buttons. Picking a
 * card saves the choice at once, but an open window changes only when the open button is pressed.
 */
import type { ReactNode } from 'react';
import { Ikon } from '../../icons';
import { ambilDefinisiGame, type DefinisiGame } from '../../inti/model-game/definisi';
import { Catatan, TombolYakin } from '../../kit';
import { teksGagalJendela, teksJendelaLuar } from '../../sambungan/live/jendela-game';
import { BagianKartu, InfoTanya, PilihanKartu } from '../kartu';
import { ubahWinGame } from '../toko/coba';
import { judulJendela, type Layar, OPSI_KUALITAS_JENDELA } from './kendali';
import { type PilihanJendela, pakaiPilihanJendela, TombolBuka, TombolTutup } from './pilihan';

export interface PropsPanelJendelaGame {
  /**
   * Looked up among the game definitions; an id without one renders no panel. The WIN buttons send
   * their changes under this id.
   */
  gid: string;
  /** A preview picture for each layout. */
  layar?: Partial<Record<Layar, string>>;
  /** In place of the WIN block; null for none. */
  win?: ReactNode;
  winCatatan?: string;
  /** Pictures of −1 and +1. */
  winGambar?: readonly string[];
  /**
   * Matched by position to the steps in `LANGKAH`: entry 0 explains opening the window, 1 the
   * capture, 2 going live. A missing entry leaves its step without a tooltip.
   */
  langkahInfo?: readonly string[];
  catatan?: ReactNode;
  /**
   * Added after the general quality hint, in the same "?" text.
   */
  catatanKualitas?: string;
  /**
   * Read by the built-in WIN block alone, so it has no effect when `win` is given. The same holds
   * for `winCatatan` and `winGambar`.
   */
  konfirmasiUlang?: string;
  bagian?: string;
  children?: ReactNode;
}

const INFO_WIN = 'Jendela game harus terbuka. Target WIN diatur di aturan main di bawah.';
const INFO_KUALITAS =
  'Untuk gambar paling tajam, besarkan jendela game (bisa layar penuh) lalu atur ukuran tangkapan di OBS. Pilih Ringan kalau PC terasa berat saat live.';
const LANGKAH = [
  ['monitor', 'Buka jendela game'],
  ['plus', 'Tambah "Tangkap jendela"'],
  ['live', 'Mulai Live'],
];
/**
 * The order is tied to `winGambar`: picture 0 belongs to minus and picture 1 to plus.
 */
const TOMBOL_WIN = [
  ['kurang', '−'],
  ['tambah', '+'],
] as const;

/**
 * Undefined and empty parts drop out, so a panel without its own note gets the general hint with
 * no stray space.
 */
const sambung = (...teks: (string | undefined)[]) => teks.filter(Boolean).join(' ');

/**
 * The first match wins, so the order matters. `ini` holds while this game's window loads, after it
 * failed and when it is open, so the two special cases must come before the plain "open". A game
 * connected outside the app comes next, and only then is a window of another game told from a
 * closed one.
 */
function pil({ ini, memuat, galat, luar, terbuka }: PilihanJendela): { teks: string; ok?: boolean; ket?: string } {
  if (ini && memuat) return { teks: 'Memuat jendela…' };
  if (ini && galat) return { teks: 'Gagal dimuat', ket: teksGagalJendela(galat) };
  if (ini) return { teks: 'Jendela terbuka', ok: true };
  if (luar) return { teks: 'Tersambung di luar aplikasi', ok: true, ket: teksJendelaLuar };
  return { teks: terbuka ? 'Jendela game lain terbuka' : 'Jendela tertutup' };
}

/**
 * Plus and minus act on the first click, while the reset to 0 needs a second one, because the old
 * count is lost with it.
 */
const BlokWin = ({ gid, winCatatan, winGambar, konfirmasiUlang }: PropsPanelJendelaGame) => (
  <div className="jg-win">
    <b>WIN host</b>
    {TOMBOL_WIN.map(([aksi, tanda], i) => (
      <button key={aksi} type="button" className="btn" onClick={() => void ubahWinGame(gid, aksi)}>
        {winGambar?.[i] && <img src={winGambar[i]} width={28} height={28} alt="" />}
        {tanda}1
      </button>
    ))}
    <TombolYakin
      class="btn kecil"
      confirmText={konfirmasiUlang || 'Klik lagi: WIN jadi 0'}
      onConfirm={() => void ubahWinGame(gid, 'reset')}
    >
      Ulang 0
    </TombolYakin>
    <InfoTanya teks={sambung(winCatatan, INFO_WIN)} />
  </div>
);

function Panel({ def, ...props }: PropsPanelJendelaGame & { def: DefinisiGame }) {
  // `props` is still passed whole to `BlokWin`, which picks its own fields from it. `win` is
  // compared with undefined there, so null hides the block instead of bringing the built-in one
  // back.
  const { layar = {}, win, langkahInfo = [], catatan, catatanKualitas, bagian, children } = props;
  const p = pakaiPilihanJendela(def);
  // A layout without a picture borrows the other one: with only `tegak` given, `datar` shows the
  // upright picture in the wide frame. With neither, the frame stays empty.
  const gambar = (bentuk: Layar) => layar[bentuk] ?? layar.tegak ?? layar.datar;
  // The quality cards use this too, with the quality id as `kelas`. All three show the same
  // picture, so any visible difference has to come from the styles for that class.
  const rupa = (bentuk: Layar, kelas = '') => (
    <span className={`sk-gambar jg-mini ${kelas}`}>
      <span className={`jg-layar ${bentuk}`}>{gambar(bentuk) && <img src={gambar(bentuk)} alt="" />}</span>
    </span>
  );
  const status = pil(p);
  return (
    <>
      <div className="jg-panel" data-bagian={bagian}>
        <section className="kartu jg-utama" aria-label="Jendela game">
          <div className="jg-pentas">
            <span className={`jg-layar ${p.layar} ${p.ini ? '' : 'mati'}`}>
              {gambar(p.layar) && <img src={gambar(p.layar)} alt={`Layar game ${def.nama}`} />}
            </span>
            <span className={`jg-pil ${status.ok ? 'ok' : ''}`} role="status" title={status.ket}>
              {status.teks}
            </span>
          </div>
          <div className="jg-tombol">
            <TombolBuka p={p} lain="Buka jendela game ini" />
            <TombolTutup p={p} kelas="btn besar" label="Tutup" />
          </div>
          {win === undefined ? <BlokWin {...props} /> : win}
        </section>
        {def.layarTetap ? (
          <section className="kartu pad jg-tetap">
            {rupa('tegak')}
            <p>
              <b>Layar tegak 9:16</b>
              <small>Selalu tegak, cocok untuk live dari HP & PC.</small>
            </p>
          </section>
        ) : (
          <BagianKartu judul="Layar">
            <PilihanKartu<Layar>
              label="Layar"
              nilai={p.layar}
              onPilih={p.pilihLayar}
              pilihan={[
                { id: 'tegak', nama: 'Tegak', sub: 'Live dari HP', gambar: rupa('tegak') },
                { id: 'datar', nama: 'Mendatar', sub: 'Live dari PC', gambar: rupa('datar') },
              ]}
            />
          </BagianKartu>
        )}
        <BagianKartu judul="Kualitas gambar" info={sambung(INFO_KUALITAS, catatanKualitas)}>
          <PilihanKartu
            label="Kualitas gambar"
            lebar={120}
            nilai={p.kualitas}
            onPilih={p.pilihKualitas}
            pilihan={OPSI_KUALITAS_JENDELA.map((opsi) => ({ ...opsi, gambar: rupa(p.layar, opsi.id) }))}
          />
          {p.ini && p.usang && <Catatan>Tekan "Terapkan ke jendela game" supaya pilihan ini dipakai.</Catatan>}
        </BagianKartu>
        <BagianKartu judul="Pasang ke live">
          <ol className="jg-langkah">
            {LANGKAH.map(([ikon, label], i) => (
              <li key={ikon} title={langkahInfo[i]}>
                <Ikon name={ikon} size={24} />
                <b>{label}</b>
                <span className="sr-only">{langkahInfo[i]}</span>
              </li>
            ))}
          </ol>
          <p className="jg-judul" title="Pilih jendela dengan judul ini di OBS / TikTok LIVE Studio">
            <Ikon name="window" size={18} />
            {judulJendela(def.nama)}
          </p>
          {catatan && <small className="redup">{catatan}</small>}
        </BagianKartu>
      </div>
      {children}
    </>
  );
}

/** Opens a game's window, chooses its layout and quality, and tells how it gets onto the broadcast. */
export function PanelJendelaGame(props: PropsPanelJendelaGame) {
  const def = ambilDefinisiGame(props.gid);
  // The key remounts the panel when the game changes. `pakaiPilihanJendela` reads the stored
  // choices only on mount, so without the key a second game would show, and on opening use, the
  // layout and quality of the first.
  return def && <Panel key={def.id} def={def} {...props} />;
}
