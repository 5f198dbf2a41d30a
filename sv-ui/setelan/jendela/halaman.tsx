/*
 * Shows the pages from which a streamer opens, shapes and closes the game's window. The panel
 * takes its state and its actions from one `pakaiPilihanJendela` result, which it also passes to
 * the open and close buttons, so the status line and the controls agree. The window page adds the
 * steps for capturing it in a live, while the combined page only frames a window part and a rules
 * part that it is given.
 */
import { ambilDefinisiGame, type DefinisiGame } from '../../inti/model-game/definisi';
import { Catatan, Kartu, KepalaHalaman, KonteksTertanam } from '../../kit';
import { teksGagalJendela, teksJendelaLuar, teksMemuatJendela } from '../../sambungan/live/jendela-game';
import { KontrolWin } from '../bersama/kontrol-win';
import type { PropsGame, PropsJendelaDanAturan } from '../rute/halaman';
import { judulJendela, keKualitas } from './kendali';
import { pakaiPilihanJendela, TombolBuka, TombolTutup } from './pilihan';

/**
 * The ids are the values that `p.layar` is compared with and that `pilihLayar` receives.
 */
const BENTUK = [
  ['datar', 'Mendatar 16:9'],
  ['tegak', 'Tegak 9:16'],
] as const;

/**
 * `besar` changes only the class, so both sizes have the same controls.
 */
function PanelJendelaRingkas({ def, besar = false }: { def: DefinisiGame; besar?: boolean }) {
  const p = pakaiPilihanJendela(def);
  // The window may be showing another game than this page's, so the status names the window's game
  // and uses this page's game only when no other is found.
  const { nama } = ambilDefinisiGame(p.jendela?.game ?? '') ?? def;
  // The order matters: loading and failure are reported only for an open window, and loading comes
  // before an error.
  function status() {
    if (!p.terbuka) return p.luar ? teksJendelaLuar : 'Jendela game tertutup';
    if (p.memuat) return `${teksMemuatJendela} · ${nama}`;
    if (p.galat) return teksGagalJendela(p.galat);
    // Any layout other than `tegak` is described as landscape.
    const bentuk = p.jendela?.layar === 'tegak' ? 'tegak 9:16' : 'mendatar 16:9';
    // The title comes from `judulJendela`, as in the capture step below, so the streamer can look
    // for the same text in the capture list.
    return `Jendela game terbuka · ${nama} · ${bentuk} · judul "${judulJendela(nama)}"`;
  }
  // Marks the status as good for a window that is open, loaded and without an error, or for one
  // reported by `p.luar`, even though `p.terbuka` is then false.
  const ok = (p.terbuka && !p.memuat && !p.galat) || p.luar;
  return (
    <div className={besar ? 'jg-ringkas besar' : 'jg-ringkas'}>
      {!def.layarTetap && (
        <fieldset aria-label="Bentuk layar game">
          {BENTUK.map(([id, label]) => (
            <button
              key={id}
              type="button"
              className="btn"
              aria-pressed={p.layar === id}
              onClick={() => p.pilihLayar(id)}
            >
              {label}
            </button>
          ))}
        </fieldset>
      )}
      <TombolBuka p={p} />
      <label>
        Kualitas
        <select className="input" value={p.kualitas} onChange={(e) => p.pilihKualitas(keKualitas(e.target.value))}>
          <option value="tinggi">Tinggi</option>
          <option value="sedang">Sedang</option>
          <option value="rendah">Ringan (PC lemah)</option>
        </select>
      </label>
      <TombolTutup p={p} label="Tutup jendela" />
      <p className={ok ? 'ok' : undefined} role="status">
        {status()}
      </p>
      {p.terbuka && <KontrolWin id={def.id} />}
    </div>
  );
}

/**
 * The first step begins with the game's own control hint, so this list differs per game. The step
 * titles serve as React keys and must stay distinct.
 */
function LangkahPakaiLive({ def }: { def: DefinisiGame }) {
  const langkah = [
    ['Buka jendela game', `${def.kendali} Jendela tetap jalan walau Anda memilih jendela lain.`],
    [
      'Tangkap di OBS / TikTok LIVE Studio',
      `Tambahkan Window Capture "${judulJendela(def.nama)}". Overlay ditambahkan seperti biasa.`,
    ],
    ['Mulai Live', 'Gift, like, follow & share penonton langsung jadi aksi di game sesuai Aksi & event.'],
  ];
  return (
    <Kartu title="Cara pakai di live">
      <ol className="jg-langkah">
        {langkah.map(([judul, isi]) => (
          <li key={judul}>
            <b>{judul}</b>
            <small className="redup">{isi}</small>
          </li>
        ))}
      </ol>
    </Kartu>
  );
}

/**
 * Without a definition for the game, only the page header is shown, since the panel and the steps
 * both need one.
 */
export function HalamanJendelaGame({ game }: PropsGame) {
  const def = ambilDefinisiGame(game.id);
  return (
    <div className="sk-halaman">
      <KepalaHalaman
        crumb={`${game.name} › Jendela game`}
        title="Jendela game"
        sub="Game berjalan di jendela sendiri. Tangkap jendela itu di OBS / TikTok LIVE Studio."
      />
      {def && (
        <>
          <Kartu>
            <PanelJendelaRingkas def={def} besar />
          </Kartu>
          <LangkahPakaiLive def={def} />
          <Catatan>
            Untuk gambar paling tajam, besarkan jendela game (bisa layar penuh) lalu atur ukuran tangkapan di OBS. Pilih{' '}
            <b>Ringan</b> kalau PC terasa berat saat live.
          </Catatan>
        </>
      )}
    </div>
  );
}

/**
 * Both parts come in as components and get the same game. The provider has to wrap the two of
 * them, so that whatever reads `KonteksTertanam` inside knows it sits within a page that already
 * has a header.
 */
export const HalamanJendelaDanAturan = ({ game, Jendela, Aturan }: PropsJendelaDanAturan) => (
  <div className="sk-halaman">
    <KepalaHalaman
      crumb={`${game.name} › Permainan`}
      title="Jendela & aturan"
      sub="Buka game, lalu atur cara mainnya. Semua berlaku langsung, juga saat live."
    />
    <KonteksTertanam.Provider value={true}>
      <section aria-label="Jendela game">
        <Jendela game={game} />
      </section>
      <section aria-label="Aturan main">
        <Aturan game={game} />
      </section>
    </KonteksTertanam.Provider>
  </div>
);
