import { formatAngka, formatRupiah } from '../../../inti/dasar/angka';
import { gambarAksiGame } from '../../../inti/model-game/definisi';
import { pindahRute } from '../../../inti/rute/pindah-desktop';
import { UbinAksi, UbinIkon } from '../../baris';
import { BagianKartu } from '../../kartu';
import { labelAksi, type PropsDuaTim } from './efek';

export function KartuCaraMainTim({ def, dokumen }: PropsDuaTim) {
  const butir = [
    [
      'gift',
      'Gift di kolom tim',
      `${def.kolomKunci ? 'Aksi sesuai harga gift' : 'Menjalankan aksinya'} + pengirim masuk / pindah ke tim kolom itu.`,
    ],
    ['bolt', 'Gift lain', 'Mendorong lewat Tangga gift untuk tim pengirim. Tidak ada gift yang sia-sia.'],
    [
      'heart',
      'Gratis, sama di kedua tim',
      'Like, follow & share mendorong untuk tim penonton. Ketik kata tim = gabung.',
    ],
    [
      'coin',
      'Donasi = gift',
      `${formatRupiah(dokumen.join.rpKoin)} = 1 koin. Kata tim di pesan memilih tim, ${def.donasiKode === false ? 'nominalnya mendorong lewat Tangga gift.' : '#kode menjalankan aksi.'}`,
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

const TombolKe = ({ rute, teks }: { rute: string; teks: string }) => (
  <button type="button" className="btn kecil" onClick={() => pindahRute(rute)}>
    {teks}
  </button>
);

export const RingkasanTanggaGift = ({ def, dokumen: { join } }: PropsDuaTim) => (
  <BagianKartu
    label="Ringkasan tangga gift"
    judul="Tangga gift"
    kanan={!def.tanggaTetap && <TombolKe rute={`#/game/${def.id}/tangga`} teks="Atur di Tangga gift ›" />}
  >
    <small className="sk-sub">
      {def.donasiKode === false ? 'Gift lain & donasi' : 'Gift lain & donasi tanpa kode'} mendorong untuk tim pengirim,
      dipecah dari tingkat terbesar.{def.tanggaTetap && ' Tingkat & aksinya tetap (dua tim seimbang).'}
    </small>
    <ul className="dt-tangga">
      {join.tangga.map((koin, i) => (
        <li key={koin}>
          <b>{formatAngka(koin)}+ koin</b>
          {def.GOLONGAN.map((tim) => {
            const kind = join.tanggaAksi[tim][i];
            return <UbinAksi key={tim} src={gambarAksiGame(def, kind)} alt={labelAksi(def, kind)} />;
          })}
        </li>
      ))}
    </ul>
  </BagianKartu>
);

export function RingkasanDonasi({ def, dokumen }: PropsDuaTim) {
  const { rpKoin, donasiKata, kataMaju, kataMundur } = dokumen.join;
  const denganKode = def.donasiKode !== false;
  const kode = denganKode ? def.kodeDonasiAktif(dokumen) : [];
  return (
    <BagianKartu
      label="Ringkasan donasi"
      judul="Donasi"
      kanan={denganKode && <TombolKe rute={`#/game/${def.id}/donasi`} teks="Atur di Donasi ›" />}
    >
      <small className="sk-sub">
        {formatRupiah(rpKoin)} = 1 koin{donasiKata && ` · kata "${kataMaju}" / "${kataMundur}" di pesan memilih tim`}.
      </small>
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
            ? 'Belum ada kode. Nyalakan "Juga lewat donasi" di gift kolom tim (Edit), atau di tab Donasi.'
            : 'Donasi mendorong lewat Tangga gift untuk tim donatur, seperti gift lain.'}
        </small>
      )}
    </BagianKartu>
  );
}
