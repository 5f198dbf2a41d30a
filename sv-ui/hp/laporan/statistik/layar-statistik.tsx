/*
 * Shows totals, a chart of coins per day and three rankings for a chosen range and game.
 * `LayarStatistik` holds both choices and mounts a loader for each pair; the loader fetches the
 * reply and hands it, with the options for showing names, to `IsiStatistik`. The totals are
 * cleaned by a schema first, while the chart and the lists deal with missing parts themselves.
 * Viewers' names go through one masking function before they reach a row.
 */
import '../daftar-gifter.css';
import './statistik.css';
import type { ReactNode } from 'react';
import { bentuk, bulat } from '../../../../sv-game/shared/bersih/bentuk';
import type { Jawaban } from '../../../../sv-game/shared/live/jawaban';
import type { Sebagian } from '../../../../sv-game/shared/live/pesan';
import { panggilApi } from '../../../inti/api';
import { formatAngka, formatRupiah } from '../../../inti/dasar/angka';
import { buatRuteHp } from '../../../inti/rute';
import { pakaiKeadaan } from '../../../inti/toko';
import { pakaiMuatData } from '../../../inti/toko/muat-data';
import { AvatarHurufHp, KartuHp, KepalaHp, KosongHp, MemuatHp, NamaPenontonHp, pakaiSamarNama } from '../../../kit/hp';
import { urlStatistik } from '../../../sambungan/live/riwayat';
import { TEKS_HP } from '../../../teks/teks-hp';
import { pakaiTata } from '../../host/tata-letak';
import { GagalMuat } from '../gagal-muat';
import { CipGame, PilihRentang, pakaiPilihanGame, pakaiPilihanTersimpan } from '../pilihan';
import { deretHarian, pilihHariStatistik, RENTANG_STATISTIK, tinggiBatang } from '../rekap';
import {
  type BarisPenonton,
  kataModerasi,
  type NamaTampil,
  namaDisembunyikanPapan,
  namaTampilPenonton,
  type OpsiNamaTampil,
} from '../samaran';
import { hurufAwalNama } from '../teks';

/**
 * One rule for all totals: whole numbers from 0 to 1e12.
 */
const jumlah = bulat(0, { min: 0, maks: 1e12 });
const RINGKASAN = bentuk({
  lives: jumlah,
  seconds: jumlah,
  koin: jumlah,
  gifts: jumlah,
  gifters: jumlah,
  donations: jumlah,
  donationRp: jumlah,
});

/** The service's reply, each part of which may be missing. */
type DataStatistik = Sebagian<Jawaban['statistik']>;

const TAMPIL_MAKS = 5;

/**
 * The length counts the formatted text, separators included: "1.234.567" has nine characters and
 * gets the class `panjang`, a value of eight does not.
 */
const UbinStatistik = ({ label, nilai, isi }: { label: string; nilai: string; isi?: ReactNode }) => (
  <li>
    <small>{label}</small>
    <b className={nilai.length > 8 ? 'angka panjang' : 'angka'}>{nilai}</b>
    {isi && <span className="redup">{isi}</span>}
  </li>
);

function GrafikHarian({ perDay, hari }: { perDay: unknown; hari: number }) {
  const deret = deretHarian(perDay, hari);
  // The leading 0 matters for an empty series, where `Math.max` would otherwise give -Infinity. A
  // peak of 0 selects the text for no coins.
  const puncak = Math.max(0, ...deret.map(({ koin }) => koin));
  const keterangan = puncak > 0 ? TEKS_HP.statPuncak(formatAngka(puncak)) : TEKS_HP.statBelumKoin;
  // Heights stand in the same order as `deret`, so the index joins a day to its bar. A day with
  // height 0 keeps its place but not the class `isi`.
  const tinggi = tinggiBatang(deret);
  return (
    <KartuHp judul={TEKS_HP.statPerHari}>
      <div className={`lap-grafik hari-${hari}`} role="img" aria-label={keterangan}>
        {deret.map(({ day }, i) => (
          <i key={day} className={tinggi[i] > 0 ? 'isi' : undefined} style={{ height: `${tinggi[i]}%` }} />
        ))}
      </div>
      <small className="redup">{keterangan}</small>
    </KartuHp>
  );
}

export interface PropsBarisStatistik {
  no: number;
  nama: NamaTampil;
  ket?: string;
  nilai: string;
}

/**
 * The avatar's letter is taken from the name as shown, so a masked viewer's real initial does not
 * slip through.
 */
const BarisPeringkat = ({ no, nama, ket, nilai }: PropsBarisStatistik) => (
  <li>
    <span className="lap-no angka">{no}</span>
    <AvatarHurufHp huruf={hurufAwalNama(nama.nama)} disembunyikan={nama.disembunyikan} ukuran={32} />
    <span className="hp-baris-teks">
      <NamaPenontonHp {...nama} />
      {ket && <span className="hp-baris-isi">{ket}</span>}
    </span>
    <b className="angka">{nilai}</b>
  </li>
);

interface PropsDaftarStatistik<T> {
  judul: string;
  kosong: string;
  daftar: readonly T[] | undefined;
  /**
   * Turns one entry into the texts of its row. The place number is left out because the list
   * assigns it.
   */
  baris: (isi: T) => Omit<PropsBarisStatistik, 'no'>;
}

function DaftarStatistik<T>({ judul, kosong, daftar, baris }: PropsDaftarStatistik<T>) {
  // Anything but an array counts as empty and shows the `kosong` text. Entries keep the order of
  // the reply: of eight, the first five appear, numbered 1 to 5.
  const tampil = Array.isArray(daftar) ? daftar.slice(0, TAMPIL_MAKS) : [];
  return (
    <KartuHp judul={judul}>
      {tampil.length > 0 ? (
        <ol className="hp-daftar lap-gifter">
          {tampil.map((isi, i) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a place in the list, whoever holds it.
            <BarisPeringkat key={i} no={i + 1} {...baris(isi)} />
          ))}
        </ol>
      ) : (
        <small className="redup">{kosong}</small>
      )}
    </KartuHp>
  );
}

export interface PropsIsiStatistik extends OpsiNamaTampil {
  data: DataStatistik;
  hari: number;
  /** The lists stand in two columns. */
  tataLebar: boolean;
}

/**
 * What remains in `opsi` is `samar`, `sembunyi` and `words`, just what `namaTampilPenonton` needs.
 */
function IsiStatistik({ data, hari, tataLebar, ...opsi }: PropsIsiStatistik) {
  const { lives, seconds, koin, gifts, gifters, donations, donationRp } = RINGKASAN.bersihkan(data.summary);
  // Donations alone are enough for the full page: 0 lives, 0 gifts and 2 donations still show it.
  // Only when all three are 0 does the empty notice take its place.
  if (!lives && !gifts && !donations) {
    return <KosongHp pose="tidur" judul={TEKS_HP.statKosong(hari)} isi={TEKS_HP.statKosongIsi} />;
  }
  // Used for gifters and donors. The gift ranking goes without it, as its rows name gifts and not
  // people.
  const nama = (baris: BarisPenonton) => namaTampilPenonton(baris, opsi);
  return (
    <>
      <ul className="hp-daftar lap-angka" aria-label={TEKS_HP.statRingkasan}>
        <UbinStatistik
          label={TEKS_HP.statLive}
          nilai={formatAngka(lives)}
          isi={seconds ? TEKS_HP.statJam(seconds) : undefined}
        />
        <UbinStatistik label={TEKS_HP.statKoin} nilai={formatAngka(koin)} />
        <UbinStatistik label={TEKS_HP.statGift} nilai={formatAngka(gifts)} isi={TEKS_HP.statDari(gifters)} />
        <UbinStatistik
          label={TEKS_HP.statDonasi}
          nilai={formatRupiah(donationRp)}
          isi={donations ? TEKS_HP.statKali(donations) : undefined}
        />
      </ul>
      <GrafikHarian perDay={data.perDay} hari={hari} />
      <div className={tataLebar ? 'lap-dua-kolom' : 'tumpuk'}>
        <DaftarStatistik
          judul={TEKS_HP.statRoyal}
          kosong={TEKS_HP.statKosongDaftar}
          daftar={data.topGifters}
          baris={(isi) => ({
            nama: nama(isi),
            ket: TEKS_HP.statGiftN(formatAngka(isi.gifts)),
            nilai: TEKS_HP.statKoinN(formatAngka(isi.koin)),
          })}
        />
        <DaftarStatistik
          judul={TEKS_HP.statPopuler}
          kosong={TEKS_HP.statKosongDaftar}
          daftar={data.topGifts}
          baris={(isi) => ({
            nama: { nama: isi.name || '?', disembunyikan: false },
            ket: TEKS_HP.statTerkirim(formatAngka(isi.count)),
            nilai: TEKS_HP.statKoinN(formatAngka(isi.koin)),
          })}
        />
        <DaftarStatistik
          judul={TEKS_HP.statDonatur}
          kosong={TEKS_HP.statKosongDonasi}
          daftar={data.topDonors}
          baris={(isi) => ({
            nama: nama(isi),
            ket: TEKS_HP.statDonasiN(formatAngka(isi.count)),
            nilai: formatRupiah(isi.rp),
          })}
        />
      </div>
    </>
  );
}

/** The statistics of one range and game: made anew for each, so that no other one's reply can appear in it. */
function PemuatStatistik({ hari, game }: { hari: string; game: string }) {
  // Range and game stay the same for as long as this component is mounted, because
  // `LayarStatistik` puts both in its key.
  const { data, error, loading, reload } = pakaiMuatData(() =>
    panggilApi<'statistik'>(urlStatistik(Number(hari), game)),
  );
  const tataLebar = pakaiTata() === 'pad-lebar';
  const [samar] = pakaiSamarNama();
  const { words, look } = pakaiKeadaan((keadaan) => ({ words: kataModerasi(keadaan.docs), look: keadaan.look }));
  // Data wins over an error. Without data, the error shows only when no load is running, so
  // pressing retry brings back the loading sign.
  if (!data) return error && !loading ? <GagalMuat error={error} onUlang={reload} /> : <MemuatHp />;
  // Hidden names are looked up for the chosen game, so they can differ from one choice to the
  // next.
  const sembunyi = namaDisembunyikanPapan(look, game);
  return <IsiStatistik {...{ data, samar, sembunyi, words, tataLebar }} hari={Number(hari)} />;
}

export function LayarStatistik() {
  // Only the phone layout gets a link back to `lainnya`; the others leave it out.
  const hp = pakaiTata() === 'hp';
  const [tersimpan, aturHari] = pakaiPilihanTersimpan('hpStatistikHari');
  // The stored choice passes through `pilihHariStatistik` before use, and the picker, the key and
  // the request all take its result, so they agree on the range. It stays text until the loader
  // turns it into a number.
  const hari = pilihHariStatistik(tersimpan);
  const pilihan = pakaiPilihanGame('hpStatistikGame');
  return (
    <>
      <KepalaHp judul={TEKS_HP.statJudul} kembali={hp ? buatRuteHp('lainnya') : undefined} />
      <main className="hp-isi">
        <PilihRentang pilihan={RENTANG_STATISTIK} nilai={hari} onPilih={aturHari} kecil />
        <CipGame {...pilihan} />
        <PemuatStatistik key={`${hari} ${pilihan.id}`} hari={hari} game={pilihan.id} />
      </main>
    </>
  );
}
