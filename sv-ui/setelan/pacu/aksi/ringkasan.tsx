/*
 * Draws the summary cards for a two-team game: how to play, the gift ladder and the donation
 * rules. The texts are derived on each render from the game definition and the settings document,
 * so the cards keep no copy of a setting; the only local state is whether a dialog is open. Price
 * edits go out through `ubahJoin` and show once a new `dokumen` is passed in. Flags on the
 * definition (`kolomKunci`, `donasiKode`, `tanggaTetap`) choose the wording and decide which edit
 * buttons exist.
 */
import { type ReactNode, useState } from 'react';
import { KOIN_LANGKAH_MAKS } from '../../../../sv-game/shared/aturan/join';
import { formatAngka, formatRupiah } from '../../../inti/dasar/angka';
import { gambarAksiGame } from '../../../inti/model-game/definisi';
import { BarisSetelan, InputAngka, Modal } from '../../../kit';
import { UbinAksi, UbinIkon } from '../../baris';
import { BatasEfekDonasi, NilaiDonasi } from '../../donasi';
import { BagianKartu } from '../../kartu';
import { ubahJoin } from '../../toko';
import { labelAksi, type PropsDuaTim, teksCaraGratis } from './efek';

export function KartuCaraMainTim({ def, dokumen }: PropsDuaTim) {
  // An empty text leaves the whole "Gratis" entry out below, instead of showing a heading with
  // nothing under it.
  const gratis = teksCaraGratis(dokumen.join);
  // Each entry is icon, title and text. The icon is also the React key in the list, so two entries
  // must not use the same one. `donasiKode` is compared with `false` itself: a game that leaves it
  // undefined counts as having codes.
  const butir = [
    [
      'gift',
      'Gift di kolom tim',
      `${def.kolomKunci ? 'Aksi sesuai harga gift' : 'Menjalankan aksinya'} + pengirim masuk / pindah ke tim kolom itu.`,
    ],
    ['bolt', 'Gift lain', 'Mendorong lewat Tangga gift untuk tim pengirim. Tidak ada gift yang sia-sia.'],
    ...(gratis ? [['heart', 'Gratis, sama di kedua tim', gratis]] : []),
    [
      'coin',
      'Donasi = gift',
      `${formatRupiah(dokumen.join.rpKoin)} = 1 koin. ${dokumen.join.donasiKata ? 'Kata tim di pesan memilih tim' : 'Mendorong untuk tim donatur'}, ${def.donasiKode === false ? 'nominalnya mendorong lewat Tangga gift.' : '#kode menjalankan aksi.'}`,
    ],
  ];
  return (
    <section className="kartu dt-cara" aria-label="Cara main mode Tim">
      {butir.map(([ikon, judul, teks]) => (
        <div key={ikon} className="br-sisi">
          <UbinIkon ikon={ikon} size={38} />
          <div>
            <b>{judul}</b>
            <small>{teks}</small>
          </div>
        </div>
      ))}
    </section>
  );
}

/** A summary's button: its few settings have no page of their own and are edited in a dialog. */
function TombolAtur({ judul, awal = false, children }: { judul: string; awal?: boolean; children: ReactNode }) {
  // `awal` counts only on the first mount; changing the prop later neither opens nor closes the
  // dialog. The children exist only while it is open, so local state inside them starts afresh
  // each time.
  const [buka, aturBuka] = useState(awal);
  return (
    <>
      <button type="button" className="btn kecil" onClick={() => aturBuka(true)}>
        Atur di {judul} ›
      </button>
      {buka && (
        <Modal title={judul} sub="Tersimpan otomatis." onClose={() => aturBuka(false)}>
          {children}
        </Modal>
      )}
    </>
  );
}

/** Each price stays between its neighbours': the cleaner drops a whole ladder that does not rise. */
function HargaTangga({ def, dokumen: { join } }: PropsDuaTim) {
  // The two arrays run in parallel: entry i of each team's `tanggaAksi` is the action bought at
  // price `tangga[i]`.
  const { tangga, tanggaAksi } = join;
  return (
    <div>
      {tangga.map((koin, i) => {
        // Built from the position and used as key, so a row keeps its input while its price
        // changes.
        const judul = `Tingkat ${i + 1}`;
        const aksi = def.GOLONGAN.map((tim) => labelAksi(def, tanggaAksi[tim][i]));
        // With prices 1, 10 and 50 the rows accept 1 to 9, 2 to 49, and 11 to `KOIN_LANGKAH_MAKS`.
        // The Set shows a label once when both teams have the same action. The commit starts from
        // `kini.tangga`, not from the rendered ladder, so it replaces just this one price; `with`
        // copies the array and throws if index i no longer exists.
        return (
          <BarisSetelan key={judul} title={judul} note={[...new Set(aksi)].join(' / ')}>
            <InputAngka
              label={`Koin tingkat ${i + 1}`}
              belakang="koin"
              min={(tangga[i - 1] ?? 0) + 1}
              max={i + 1 < tangga.length ? tangga[i + 1] - 1 : KOIN_LANGKAH_MAKS}
              value={koin}
              onCommit={(baru) =>
                ubahJoin((kini) => Object.assign(kini, { tangga: kini.tangga.with(i, baru) }), def.id)
              }
            />
          </BarisSetelan>
        );
      })}
    </div>
  );
}

/**
 * With `tanggaTetap` the button is left out and the text says the tiers are fixed. The list uses
 * the price as key, which relies on no two tiers costing the same.
 */
export const RingkasanTanggaGift = ({ def, dokumen }: PropsDuaTim) => (
  <BagianKartu
    label="Ringkasan tangga gift"
    judul="Tangga gift"
    kanan={
      !def.tanggaTetap && (
        <TombolAtur judul="Tangga gift">
          <HargaTangga def={def} dokumen={dokumen} />
        </TombolAtur>
      )
    }
  >
    <small className="sk-sub">
      {def.donasiKode === false ? 'Gift lain & donasi' : 'Gift lain & donasi tanpa kode'} mendorong untuk tim pengirim,
      dipecah dari tingkat terbesar.{def.tanggaTetap && ' Tingkat & aksinya tetap (dua tim seimbang).'}
    </small>
    <ul className="dt-tangga">
      {dokumen.join.tangga.map((koin, i) => (
        <li key={koin}>
          <b>{formatAngka(koin)}+ koin</b>
          {def.GOLONGAN.map((tim) => {
            const kind = dokumen.join.tanggaAksi[tim][i];
            return <UbinAksi key={tim} src={gambarAksiGame(def, kind)} alt={labelAksi(def, kind)} />;
          })}
        </li>
      ))}
    </ul>
  </BagianKartu>
);

/** `buka`: the streamer came for these settings. */
export function RingkasanDonasi({ def, dokumen, buka }: PropsDuaTim & { buka: boolean }) {
  const { rpKoin, donasiKata, kataMaju, kataMundur } = dokumen.join;
  const denganKode = def.donasiKode !== false;
  // The definition is asked for codes only when they are in use. An empty list then has two
  // meanings, told apart below by `denganKode`: no code set up yet, or a game whose donations go
  // through the ladder. Inside the `map`, `kode` is the code of one row and hides this list.
  const kode = denganKode ? def.kodeDonasiAktif(dokumen) : [];
  return (
    <BagianKartu
      label="Ringkasan donasi"
      judul="Donasi"
      kanan={
        denganKode && (
          <TombolAtur judul="Donasi" awal={buka}>
            <NilaiDonasi gameId={def.id} awalan="dt" join={dokumen.join} tim={def.TIM} />
          </TombolAtur>
        )
      }
    >
      <small className="sk-sub">
        {formatRupiah(rpKoin)} = 1 koin{donasiKata && ` · kata "${kataMaju}" / "${kataMundur}" di pesan memilih tim`}.
      </small>
      <BatasEfekDonasi />
      {kode.length ? (
        <div className="jajar">
          {kode.map(({ e, kode, harga, tim }) => (
            <span key={e.id} className={`br-kode br-${tim}`}>
              #{kode} · {formatRupiah(harga)} · {def.TIM[tim].judul}
            </span>
          ))}
        </div>
      ) : (
        <small className="sk-sub">
          {denganKode
            ? 'Belum ada kode. Nyalakan "Juga lewat donasi" di gift kolom tim (Edit).'
            : 'Donasi mendorong lewat Tangga gift untuk tim donatur, seperti gift lain.'}
        </small>
      )}
    </BagianKartu>
  );
}
