/*
 * Draws the sound settings page of one game. HalamanSuaraGame calls pakaiSetelanSuara once and
 * hands the object it gets down to the demo card, the groups and their rows, so they share one set
 * of levels, replacements and playback. Changes go back through that object's functions, and the
 * page keeps no copy of the settings. The row open for the streamer's replacement is remembered in
 * the hook, the one open for an admin's default in this page, and each drives its own modal. Until
 * the settings have loaded, the header stands above a loading or error notice.
 */
import { useState } from 'react';
import { Ikon } from '../../icons';
import { Catatan, KepalaHalaman } from '../../kit';
import { pilihSapaan } from '../../teks/sapaan';
import { BelumDimuat } from '../bersama/belum-dimuat';
import { pakaiLompatBagian } from '../bersama/lompat';
import { PeringatanSuaraDuaKubu } from '../dua-kubu/peringatan-suara';
import { BagianKartu } from '../kartu';
import type { PropsGameRute } from '../rute/halaman';
import { KartuKetMode } from '../tanjakan/ket-mode';
import { GambarSuara, PilihVolume } from './bagian';
import { ModalSuaraBawaanAdmin } from './bawaan/modal';
import { PanelSuaraBawaanAdmin } from './bawaan/panel';
import { type KaitSuara, pakaiSetelanSuara, suaraSekali } from './kait';
import { type BarisSuara, JANGKAR_KELOMPOK_SUARA, type KelompokSuara, TEKS_BATAS_SUARA } from './katalog/bentuk';
import { ModalGantiSuara } from './modal-ganti';

/**
 * Comes before a descriptor's own sub, which this page therefore ignores when seragam is set.
 */
const SUB_SERAGAM =
  'Setiap suara bisa didengar dan diatur volumenya per kelompok. Suara keluar dari jendela game, jadi ikut tertangkap OBS / TikTok LIVE Studio. Berlaku langsung, juga saat live.';
/**
 * Used when a descriptor has neither seragam nor sub. It promises another sound, a file and a
 * volume, so a game that sets ganti to false or "file" needs a sub of its own, such as SUB_DENGAR
 * or SUB_BERKAS.
 */
const SUB_BAWAAN =
  'Setiap suara bisa didengar, diganti suara lain atau file sendiri, dan diatur volumenya. Suara keluar dari jendela game, jadi ikut tertangkap OBS / TikTok LIVE Studio.';
/** The phone has no game window; it shows this page for one game only, whose sounds take the streamer's files. */
const SUB_HP =
  'Setiap suara bisa didengar dan diganti file sendiri; volume diatur per kelompok. Berlaku langsung, juga saat live.';

/**
 * A langkah below 0 means that no demo is running: the button pulses and offers to start. The same
 * callback serves the start and the stop label. With langkah at 2, labels 0 and 1 are marked as
 * passed and label 2 as current. The labels are also the React keys, so a descriptor must not
 * repeat one.
 */
function KartuContoh({ suara: { SG, langkah, contoh, diganti, bawaanBaru } }: { suara: KaitSuara }) {
  // Shown while the streamer has replaced nothing. Two new service defaults read "Semua suara
  // bawaan · 2 bawaan baru", but a single replacement hides that count.
  const bawaan = bawaanBaru > 0 ? `Semua suara bawaan · ${bawaanBaru} bawaan baru` : 'Semua suara bawaan';
  return (
    <section className="kartu sg-contoh" aria-label="Contoh">
      <button type="button" className={`btn utama ${langkah < 0 ? 'sg-denyut' : ''}`} onClick={contoh}>
        {langkah < 0 ? (SG.judulContoh ?? '▶ Dengar contoh 1 ronde') : 'Hentikan'}
      </button>
      <div>
        <b>{diganti > 0 ? `${diganti} suara sudah diganti` : bawaan}</b>
        <ol className="sg-langkah">
          {SG.langkah.map((nama, i) => (
            <li
              key={nama}
              className={i < langkah ? 'lewat' : undefined}
              aria-current={i === langkah ? 'step' : undefined}
            >
              {nama}
            </li>
          ))}
        </ol>
      </div>
    </section>
  );
}

/**
 * Passed on whole from Kelompok to Baris. onBawaan takes just the row's key, because the modal it
 * opens belongs to the page and not to the row.
 */
interface PropsKelompok {
  suara: KaitSuara;
  kelompok: KelompokSuara;
  onBawaan(kunci: string): void;
}

function Baris({ suara, kelompok, baris, onBawaan }: PropsKelompok & { baris: BarisSuara }) {
  // The description is skipped here because suara.status works out that line, which changes once
  // the sound is replaced.
  const [kunci, nama, , tanda] = baris;
  // An absent ganti allows the most, hence the comparison with false. When it is false, the change
  // button disappears, except on a seragam page, which keeps it disabled with a reason so that the
  // pages look alike. For an enabled button the label depends on the sound: one that cannot be
  // swapped, such as a loop of the shared engine, offers "Volume".
  const { ganti, seragam } = suara.SG;
  // A row counts as muted when its own level, its group's or the main one is 0, so a group at 0
  // greys out all its rows.
  const kelas = `sg-baris ${suara.sendiri(kunci) ? 'diganti' : ''} ${suara.bisu(baris, kelompok) ? 'bisu' : ''}`;
  return (
    <li className={kelas}>
      <GambarSuara baris={baris} />
      <div className="sg-teks">
        <b>{pilihSapaan(nama)}</b> <span className="sg-tanda">{tanda}</span>
        <small>{suara.status(baris)}</small>
      </div>
      <div className="sg-tombol">
        <button type="button" className="btn kecil" aria-label={`Coba ${nama}`} onClick={() => suara.cobaBaris(baris)}>
          <Ikon name="play" /> Coba
        </button>
        {(ganti !== false || seragam) && suara.bisaDiubah(kunci) && (
          <button
            type="button"
            className="btn kecil"
            disabled={ganti === false}
            title={ganti === false ? 'Mengganti suara belum tersedia di mode ini.' : undefined}
            onClick={() => suara.setBuka(kunci)}
          >
            {suara.berkasGame || suaraSekali(kunci) ? 'Ganti suara' : 'Volume'}
          </button>
        )}
        {suara.bisaBawaan(kunci) && (
          <button
            type="button"
            className="btn kecil"
            aria-label={`Suara bawaan ${nama} (admin)`}
            onClick={() => onBawaan(kunci)}
          >
            Bawaan
          </button>
        )}
      </div>
    </li>
  );
}

function Kelompok(props: PropsKelompok) {
  const { suara, kelompok } = props;
  // A second block of the same group needs its own id, or two cards would share an element id and
  // a React key. The block without one gets "sg-" plus the key, which is the form the jump anchors
  // have.
  const { key, id = key, nama, ket, tanpaVol, isi } = kelompok;
  // The text takes the place of the control where a group has no level of its own to set, as for
  // "utama", whose level the header already controls.
  const kendali = tanpaVol ? (
    <span className="sk-sub">{tanpaVol}</span>
  ) : (
    <PilihVolume label={`Volume ${nama}`} value={suara.vol[key]} onChange={(level) => suara.ubah(key, level)} />
  );
  // A group without rows keeps its card and note, so it can still be jumped to, but gets no empty
  // list.
  return (
    <BagianKartu id={`sg-${id}`} ikon="speaker" judul={nama} kanan={kendali}>
      <p className="sk-sub">{pilihSapaan(ket)}</p>
      {isi.length > 0 && (
        <ul className="sg-daftar">
          {isi.map((baris) => (
            <Baris key={baris[0]} {...props} baris={baris} />
          ))}
        </ul>
      )}
    </BagianKartu>
  );
}

export function HalamanSuaraGame({ game, route }: PropsGameRute) {
  const suara = pakaiSetelanSuara(game);
  const { SG, t, bawaan } = suara;
  // State holds the key and not the row, so the row is looked up again on each render in the
  // groups shown at that moment. If the view changes and the key is gone, the modal simply is not
  // drawn.
  const [kunciAdmin, bukaAdmin] = useState('');
  const barisAdmin = suara.cariBaris(kunciAdmin);
  pakaiLompatBagian(route.sub, JANGKAR_KELOMPOK_SUARA);

  // The main volume waits for t.data, since before that the levels do not come from stored
  // settings. In the admin modal, onCobaAsli plays the row's own step directly, while a row's
  // "Coba" button prefers the streamer's file or the service's default.
  return (
    <div className="sk-halaman sg-halaman">
      <KepalaHalaman
        crumb={`${game.name} › Suara game`}
        title="Suara game"
        terbukaSaatLive
        sub={pilihSapaan(SG.seragam ? SUB_SERAGAM : (SG.sub ?? SUB_BAWAAN), SUB_HP)}
      >
        {t.data && (
          <div className="sg-semua">
            <b>Volume semua</b>
            <PilihVolume
              label="Volume semua"
              value={suara.vol.utama}
              onChange={(level) => suara.ubah('utama', level)}
            />
          </div>
        )}
      </KepalaHalaman>
      {t.data ? (
        <>
          {game.id === 'tanjakan' && <KartuKetMode halaman="suara" />}
          <PeringatanSuaraDuaKubu gameId={game.id} />
          <PanelSuaraBawaanAdmin game={game.id} data={bawaan} namaKunci={suara.namaKunci} />
          <KartuContoh suara={suara} />
          {SG.kelompok.map((kelompok) => (
            <Kelompok key={kelompok.id ?? kelompok.key} suara={suara} kelompok={kelompok} onBawaan={bukaAdmin} />
          ))}
          <Catatan>{pilihSapaan(SG.catatan ?? TEKS_BATAS_SUARA)}</Catatan>
          {suara.barisBuka && <ModalGantiSuara suara={suara} baris={suara.barisBuka} />}
          {barisAdmin && (
            <ModalSuaraBawaanAdmin
              game={game.id}
              baris={barisAdmin}
              data={bawaan}
              onCobaAsli={() => suara.coba(barisAdmin[5])}
              onClose={() => bukaAdmin('')}
            />
          )}
        </>
      ) : (
        <BelumDimuat error={t.error} apa="setelan suara" />
      )}
    </div>
  );
}
