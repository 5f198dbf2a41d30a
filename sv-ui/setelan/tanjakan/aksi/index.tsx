/*
 * Draws the page where the host sets what gifts, donations and the comment challenge do in the
 * tanjakan game. The outer page component reads the settings document from the store and shows a
 * placeholder until it is there; the inner one then lays out the sections. The document flows down
 * through props, while the cards write their changes to the store themselves, so nothing on this
 * page keeps a copy of it. The route's sub-path decides which section the page jumps to.
 */
import { type ReactNode, useMemo } from 'react';
import { KENDARAAN_PER_TIM } from '../../../../sv-game/shared/tanjakan/kendaraan';
import { teksMeterTanjakan } from '../../../../sv-game/shared/tanjakan/meter';
import { buatSetelanBawaan, type SetelanTanjakan } from '../../../../sv-game/shared/tanjakan/setelan';
import { Ikon } from '../../../icons';
import { Catatan } from '../../../kit';
import { pilihSapaan } from '../../../teks/sapaan';
import { KartuGratisTim } from '../../aturan/gratis-tim';
import { BilahBawaanAdmin } from '../../bersama/bawaan-admin';
import { BelumDimuat } from '../../bersama/belum-dimuat';
import { pakaiLompatBagian } from '../../bersama/lompat';
import { EditorPapanGift } from '../../papan';
import { KepalaPapan, ubahPapanGame } from '../../papan/halaman';
import type { PropsGameRute } from '../../rute/halaman';
import { pakaiSetelanGame } from '../../toko';
import { daftarKendaraanVersi, NAMA_TIM_TANJAKAN } from '../katalog';
import { KartuKetMode } from '../ket-mode';
import { pakaiVersiTampilan, splashBesar } from '../versi';
import { cobaAksiTanjakan } from './coba';
import { KartuKekuatanDorong, KartuNilaiDonasiTanjakan, KartuTantanganGo } from './kartu';
import { PapanGiftWilayah, PapanGiftWin } from './tingkat-khusus';

/** Other gifts have no section of their own: the ladder tells what they do. */
const BAGIAN_AKSI_GAME = { gift: 'ag-gift', tangga: 'ag-gift', donasi: 'ag-donasi' };

interface PropsBagianAksi {
  /**
   * Must be unique on the page: it is the section's own id, and with "-judul" added it becomes the
   * id of the heading that labels the section.
   */
  id: string;
  /**
   * Goes out as the data-bagian attribute; React leaves the attribute off when this is undefined.
   */
  bagian: string | undefined;
  ikon: string;
  judul: string;
  teks: string;
  children: ReactNode;
}

const BagianAksi = ({ id, bagian, ikon, judul, teks, children }: PropsBagianAksi) => (
  <section id={id} className="sk-halaman" data-bagian={bagian} aria-labelledby={`${id}-judul`}>
    <div className="tj-kepala">
      <Ikon name={ikon} size={20} />
      <h2 id={`${id}-judul`}>{judul}</h2>
      <small className="sk-sub">{teks}</small>
    </div>
    {children}
  </section>
);

interface PropsIsi {
  dokumen: SetelanTanjakan;
  /**
   * The save state of the document, passed on to the gift board editor.
   */
  simpan: string;
  /** The section to open at. */
  bagian: string | undefined;
}

function IsiAksiGameTanjakan({ dokumen, simpan, bagian }: PropsIsi) {
  const { aturan, papan } = dokumen;
  const versi = pakaiVersiTampilan();
  // Both lists are read by the same zero-based index as papan.koin and KENDARAAN_PER_TIM, so their
  // order must match the board's rungs. Index 4 is rung 5 in all of them.
  const katalog = { maju: daftarKendaraanVersi(versi, 'maju'), mundur: daftarKendaraanVersi(versi, 'mundur') };
  // These views show one of their own models in a vehicle's place, and the cell's picture is of that model.
  const dipetakan = versi === '3d' || versi === 'klasik';
  // The gift section runs from the highest tier down: territory, WIN, then the ten-rung board. A
  // board cell's effect text starts with its distance, then may add the big splash note and the
  // model name. splashBesar counts rungs from 1, hence i + 1 beside the zero-based reads. Trying a
  // cell sends the price set on the board, so a changed rung is tested at its own coins; a price
  // of 0 would fall back to the vehicle's.
  return (
    <>
      <BilahBawaanAdmin id="tanjakan" />
      <KartuKetMode halaman="aksi" />
      <BagianAksi
        id="ag-koin"
        bagian="koin"
        ikon="bolt"
        judul="Kekuatan dorong"
        teks="Semua aksi mendorong sesuai koin giftnya. Kendaraan apa pun hanya beda tampilan, jadi dua tim selalu seimbang."
      >
        <KartuKekuatanDorong d={dokumen} />
      </BagianAksi>
      <BagianAksi
        id={BAGIAN_AKSI_GAME.gift}
        bagian="tangga"
        ikon="gift"
        judul="Tangga gift"
        teks="Gift di papan → aksinya jalan dan pengirim masuk tim itu. Gift lain tetap jalan sesuai koinnya, di tingkat tertinggi yang koinnya cukup."
      >
        <PapanGiftWilayah dokumen={dokumen} />
        <PapanGiftWin dokumen={dokumen} />
        <EditorPapanGift
          gid="tanjakan"
          papan={papan}
          katalog={katalog}
          namaTim={NAMA_TIM_TANJAKAN}
          efek={(tim, i) =>
            teksMeterTanjakan(aturan, tim, papan.koin[i]) +
            (splashBesar(versi, aturan, i + 1) ? ' · splash besar (tanpa jeda)' : '') +
            (dipetakan ? ` · ${katalog[tim][i].model}` : '')
          }
          simpan={simpan}
          onUbah={(ubah) => ubahPapanGame(ubah, 'tanjakan')}
          onCoba={(tim, i) => void cobaAksiTanjakan(KENDARAAN_PER_TIM[tim][i], 1, papan.koin[i])}
        />
      </BagianAksi>
      <BagianAksi
        id={BAGIAN_AKSI_GAME.donasi}
        bagian="donasi"
        ikon="coin"
        judul="Donasi"
        teks="Donasi lewat Saweria / Trakteer / SociaBuzz → nominalnya jadi koin dan jalan di tingkat papan tertinggi yang koinnya cukup."
      >
        <KartuNilaiDonasiTanjakan d={dokumen} />
      </BagianAksi>
      <BagianAksi
        id="ag-go"
        bagian="go"
        ikon="clock"
        judul="Tantangan komentar"
        teks="Dua tim berlomba mengetik kata yang sama. Tim tercepat mencapai target dapat aksi gratis."
      >
        <KartuTantanganGo d={dokumen} />
      </BagianAksi>
      <KartuGratisTim id="tanjakan" bagian={bagian} />
      <div data-bagian="catatan">
        <Catatan>Kekuatan like, follow, dan share diatur di {pilihSapaan('Jendela & aturan', 'tab Aturan')}.</Catatan>
      </div>
    </>
  );
}

export function HalamanAksiGameTanjakan({ game, route }: PropsGameRute) {
  // data is empty until the document arrives; the header is drawn even then, with its board
  // undefined, and only the body waits.
  const { data, error, simpan } = pakaiSetelanGame('tanjakan');
  // Built once per mount, so the header gets the same default board object on each render.
  const bawaan = useMemo(() => buatSetelanBawaan().papan, []);
  pakaiLompatBagian(route.sub, BAGIAN_AKSI_GAME);
  return (
    <div className="sk-halaman">
      <KepalaPapan
        id="tanjakan"
        nama={game.name}
        sub="Tangga gift 10 tingkat: satu gift per tim per tingkat. Berlaku langsung, juga saat live."
        papan={data?.papan}
        bawaan={bawaan}
      />
      {data ? (
        <IsiAksiGameTanjakan dokumen={data} simpan={simpan} bagian={route.sub} />
      ) : (
        <BelumDimuat error={error} apa="aksi game" />
      )}
    </div>
  );
}
