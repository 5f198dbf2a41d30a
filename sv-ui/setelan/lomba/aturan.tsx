/*
 * Draws the rules page of a race and the cards that its classic mode is put together from.
 * `HalamanAturanLomba` settles the mode first: the two-camp mode has a page of its own, while the
 * classic mode gets the frame, the mode picker and the sections a game passes as `children`. Each
 * rules section takes an `ikat` object, which gives it the current rules to read and the props of
 * the fields that edit them. The sections keep no state, so their explanations and fields show the
 * same values.
 */
import './lomba.css';
import type { ReactNode } from 'react';
import { AMBANG_SERI } from '../../../sv-game/shared/dua-kubu';
import {
  BATAS_KARET,
  durDorong,
  KARET,
  KARET_PILIH,
  type KaretLomba,
  type KatalogLomba,
  PANJANG,
} from '../../../sv-game/shared/lomba';
import { formatAngka, formatDesimal } from '../../inti/dasar/angka';
import type { SetelanDari } from '../../inti/model-game/definisi';
import type { IdLomba } from '../../inti/model-game/lomba';
import { Catatan } from '../../kit';
import { pilihSapaan } from '../../teks/sapaan';
import { BingkaiAturan } from '../aturan/bingkai';
import { HalamanAturanDuaKubu } from '../dua-kubu/aturan';
import { PilihCaraMain } from '../dua-kubu/cara-main';
import { pakaiModeDuaKubu } from '../dua-kubu/mode';
import { ambilModelDuaKubu, teksHargaJarak, teksJarakMeter } from '../dua-kubu/model';
import { BagianKartu, GridAngka, GridSaklar, InfoTanya, KartuAngka, PilihanKartu, StripGambar } from '../kartu';
import type { PropsGame } from '../rute/halaman';
import { type IkatLomba, lombaPerJam, teksHostMati } from './ikat';
import { LamaLomba, type PresetDurasi } from './lama-lomba';

// The rules page of a race, and the sections of its classic mode. Each game brings its words and pictures.

/** These have pages of their own. */
const KUNCI_ATURAN_LUAR = ['suara', 'cara', 'duakubu'] as const;

/**
 * `NoInfer` makes TypeScript take `Id` from the `id` prop alone, so the document given to
 * `children` has the type of that very game.
 */
interface PropsHalamanAturanLomba<Id extends IdLomba> extends PropsGame {
  id: Id;
  /** The default of "Like per dorongan", where the sections set it. */
  likeTiap?: number;
  /** The sections of the classic mode. */
  children: (dokumen: SetelanDari<NoInfer<Id>>) => ReactNode;
}

/** The rules of the mode that is in force. */
export function HalamanAturanLomba<Id extends IdLomba>({ id, game, likeTiap, children }: PropsHalamanAturanLomba<Id>) {
  // The hook has to stay above this return. A hook added below it would run in one mode only, and
  // React would fail when the mode changes while the page is open.
  if (pakaiModeDuaKubu(id).aktif) return <HalamanAturanDuaKubu gameId={id} game={game} />;
  const bawaan = ambilModelDuaKubu(id).ATURAN_BAWAAN;
  // `kecuali` leaves out the keys that have pages of their own, so a reset here does not touch the
  // two-camp rules or the chosen mode. The frame is typed for any race; the cast back to the
  // document of `Id` holds because the same `id` is passed to it.
  return (
    <BingkaiAturan<IdLomba>
      id={id}
      game={game}
      bawaan={bawaan}
      kecuali={KUNCI_ATURAN_LUAR}
      likeTiap={likeTiap}
      statusSimpan
    >
      {(dokumen) => (
        <>
          <PilihCaraMain gameId={id} />
          {children(dokumen as SetelanDari<Id>)}
        </>
      )}
    </BingkaiAturan>
  );
}

interface PropsBagian {
  ikat: IkatLomba;
  gambar: string;
}

/**
 * Heading for a group of choices inside a card, where the card's own title would be too broad.
 */
export const JudulKecil = ({ children, info }: { children: string; info?: string }) => (
  <div className="lb-judul">
    <h4>{children}</h4>
    <InfoTanya teks={info} />
  </div>
);

/**
 * The `teks` parts are set into the middle of fixed sentences: `menang` and `kalah` are followed
 * by "di depan", and `tanpaGift` continues a clause and gets its full stop there.
 */
interface PropsBagianLomba extends PropsBagian {
  preset: PresetDurasi;
  /** Who races; who is in front at a win and at a loss; what happens without gifts. */
  teks: { peserta: string; menang: string; kalah: string; tanpaGift: string };
}

/**
 * What happens without gifts depends on the host. With `hostKuat` above 0 the game's own
 * `tanpaGift` is used; at 0 nobody pushes, so the text says that the race is a tie. The races per
 * hour are calculated from the current rules.
 */
export const BagianLomba = ({ ikat, gambar, preset, teks }: PropsBagianLomba) => (
  <BagianKartu
    gambar={gambar}
    judul="Lomba"
    info={pilihSapaan(
      `${teks.peserta} berlomba ${formatAngka(PANJANG)} m. Waktu habis = foto finis: ${teks.menang} di depan WIN +1, ${teks.kalah} di depan WIN −1. Dengan jeda antarlomba ±${formatDesimal(lombaPerJam(ikat.aturan))} lomba per jam. Seri (selisih di bawah ${formatDesimal(AMBANG_SERI, 2)} m): WIN tidak berubah. Tanpa gift sama sekali, ${ikat.aturan.hostKuat > 0 ? teks.tanpaGift : 'lomba seri'}.`,
    )}
  >
    <LamaLomba {...ikat.angka('durasi')} preset={preset} ket="Lama satu lomba (detik). Berlaku di lomba berikutnya." />
  </BagianKartu>
);

/**
 * `KARET` holds the share lost per second as a fraction: 0.02 gives 2 per cent.
 */
const persenKaret = (karet: KaretLomba) => `${formatDesimal(KARET[karet] * 100)} %`;
/**
 * The decay applies only to the part of the gap beyond `BATAS_KARET`, not to the whole gap.
 */
const teksLuruh = (karet: KaretLomba) =>
  `Bagian selisih di atas ${BATAS_KARET} m meluruh ${persenKaret(karet)} per detik.`;

/**
 * The `Record` type demands an entry for each strength, so a new one in `KaretLomba` does not
 * compile until it has its texts here.
 */
const ARUS_BALIK: Readonly<Record<KaretLomba, { nama: string; sub: string; ket: string }>> = {
  mati: {
    nama: 'Mati',
    sub: 'Dorong-tarik murni',
    ket: 'Dorong-tarik murni: selisih tidak pernah meluruh, jadi 1 koin bernilai sama kapan pun dikirim.',
  },
  ringan: { nama: 'Ringan', sub: 'Lebih sering berbalik', ket: `${teksLuruh('ringan')} Lomba lebih sering berbalik.` },
  kuat: {
    nama: 'Kuat',
    sub: 'Paling sering berbalik',
    ket: `${teksLuruh('kuat')} Paling sering berbalik, tetapi dorongan awal lebih cepat hilang.`,
  },
};

/**
 * The info text follows the strength that is chosen now, while the options below show all of them.
 * The picture depends on the rate and not on the id: a rate of 0 gets the stop icon.
 */
export const BagianArusBalik = ({ ikat }: Pick<PropsBagian, 'ikat'>) => (
  <BagianKartu
    gambar={ikat.fotoAksi('mundur2')}
    judul="Arus balik"
    info={`${ARUS_BALIK[ikat.aturan.karet].ket} Selisih sampai ${BATAS_KARET} m tidak pernah disentuh. Bawaan Mati: pilihan paling adil untuk penonton yang mengirim gift di awal lomba.`}
  >
    <PilihanKartu
      {...ikat.pilihan('karet')}
      label="Arus balik selisih"
      pilihan={KARET_PILIH.map((id) => ({
        id,
        ...ARUS_BALIK[id],
        gambar: KARET[id]
          ? { ikon: 'refresh', teks: `${persenKaret(id)}/dtk` }
          : { ikon: 'stop', teks: persenKaret(id) },
      }))}
    />
  </BagianKartu>
);

interface PropsKekuatanHost extends Pick<PropsBagian, 'ikat'> {
  /**
   * A bare noun such as "loncatan", used both in the card's name and in the warning at strength 0.
   */
  gerak: string;
  /**
   * Handed over raw, since `pilihSapaan` is applied here and not by the caller.
   */
  ket: string;
  /** The host's switches. */
  children: ReactNode;
}

/**
 * At strength 0 the switches stay visible and can still be changed; the warning below them tells
 * why they have no effect.
 */
export const KekuatanHost = ({ ikat, gerak, ket, children }: PropsKekuatanHost) => (
  <>
    <div className="lb-host">
      <KartuAngka
        {...ikat.angka('hostKuat')}
        gambar={ikat.fotoAksi('maju1')}
        nama={`Kekuatan ${gerak}`}
        satuan="%"
        step={10}
        ket={pilihSapaan(ket)}
      />
      <GridSaklar lebar={200}>{children}</GridSaklar>
    </div>
    {ikat.aturan.hostKuat === 0 && <Catatan tone="warn">{teksHostMati(gerak)}</Catatan>}
  </>
);

/**
 * `lambatAkhir` counts game seconds and `skalaLambat` is the speed they run at, so their quotient
 * is the real time: 2 game seconds at 0.4 last 5 seconds. The scale is a divisor and must stay
 * above 0.
 */
export function BagianDetikTerakhir({ ikat, gambar, ketHitung }: PropsBagian & { ketHitung: string }) {
  const { lambatAkhir, skalaLambat } = ikat.aturan;
  return (
    <BagianKartu
      gambar={gambar}
      judul="Detik terakhir"
      info="Setiap gift yang masuk sebelum finis dihitung penuh di lomba itu. Gift yang tiba setelah finis jalan di lomba berikut."
    >
      <GridAngka>
        <KartuAngka
          {...ikat.angka('hitungAkhir')}
          ikon="flag"
          nama="Hitung mundur akhir"
          satuan="dtk"
          ket={ketHitung}
        />
        <KartuAngka
          {...ikat.angka('lambatAkhir')}
          ikon="clock"
          nama="Detik melambat"
          satuan="dtk"
          ket={`Gerak lambat di akhir lomba: ${lambatAkhir} detik game = ±${formatDesimal(lambatAkhir / skalaLambat)} detik nyata. Memberi waktu untuk jeda siaran. 0 = tanpa gerak lambat.`}
        />
        <KartuAngka
          {...ikat.angka('skalaLambat')}
          nama="Kecepatan lambat"
          satuan="×"
          desimal
          step={0.05}
          ket="0,4 = 2,5× lebih lambat. Makin kecil makin lambat."
        />
      </GridAngka>
    </BagianKartu>
  );
}

interface PropsBagianDorongan extends Pick<PropsBagian, 'ikat'> {
  /**
   * Must contain both kinds of each tier, as their labels are read without a check.
   */
  AKSI: KatalogLomba;
  /** Per tier each team's kind, and what both cost and push. */
  tingkat: readonly { maju: string; mundur: string; koin: number; meter: number }[];
  /**
   * A fixed sentence follows it, so it has to end with a full stop.
   */
  info: string;
  /** Where the likes of one push are set. */
  tempatLike: string;
  /** Further number cards. */
  children?: ReactNode;
}

/**
 * A tier is drawn with the `maju` picture and name; the `mundur` label appears only in the
 * details. The badge is the index plus 1, so `tingkat` has to be sorted from the lowest tier up.
 * The seconds are derived from the metres with `durDorong` and need not be passed.
 */
export const BagianDorongan = ({ ikat, AKSI, tingkat, info, tempatLike, children }: PropsBagianDorongan) => (
  <BagianKartu
    gambar={ikat.fotoAksi('maju5')}
    judul="Dorongan"
    info={`${info} Arahkan kursor ke gambar untuk rinciannya.`}
  >
    <StripGambar
      label="Tingkat dorongan"
      item={tingkat.map(({ maju, mundur, koin, meter }, i) => ({
        gambar: ikat.fotoAksi(maju),
        nama: AKSI[maju].label,
        lencana: i + 1,
        sub: teksHargaJarak(koin, teksJarakMeter(meter)),
        ket: `${i + 1} · ${AKSI[maju].label} / ${AKSI[mundur].label}: ${formatAngka(koin)} koin, ${teksJarakMeter(meter)}, ${formatDesimal(durDorong(meter))} dtk`,
      }))}
    />
    <GridAngka>
      <KartuAngka
        {...ikat.angka('likeMeter')}
        ikon="heart"
        nama="Meter tiap dorongan like"
        satuan="m"
        ket={`Berapa like per dorongan diatur di ${tempatLike}.`}
      />
      {children}
    </GridAngka>
  </BagianKartu>
);

/**
 * Has no id, because "off" is 0 in one choice and 'mati' in the other.
 */
const MATI = { nama: 'Mati', gambar: { ikon: 'stop', teks: 'Mati' } };

/**
 * The ids are the stored numbers themselves: the wins a team needs for the trophy, with 0 for no
 * series.
 */
const PILIHAN_SERI_PIALA = [
  { id: 0, ...MATI },
  ...[2, 3, 5].map((id) => ({ id, nama: `${id} lomba`, gambar: { ikon: 'trophy', teks: String(id) } })),
];

interface PropsBagianWin extends PropsBagian {
  judul: string;
  /** What the result card shows. */
  isiHasil: string;
  /**
   * Stands as the object in the middle of a sentence, so it is given without a full stop.
   */
  piala: string;
  /**
   * Pictures for two of the three options; the third takes its picture from `MATI`.
   */
  sinematik: { penuh: string; singkat: string };
  /** Further number cards. */
  children?: ReactNode;
}

/**
 * `children` land in the same grid as the first two number cards, so they should be number cards
 * too. Both choices below are written through `ikat.pilihan`, which needs the option ids to equal
 * the stored values.
 */
export const BagianWin = ({ ikat, gambar, judul, isiHasil, piala, sinematik, children }: PropsBagianWin) => (
  <BagianKartu gambar={gambar} judul={judul}>
    <GridAngka>
      <KartuAngka
        {...ikat.angka('targetWin')}
        ikon="trophy"
        nama="Target WIN"
        ket="WIN bersih mencapai target = momen JUARA. WIN boleh minus."
      />
      <KartuAngka
        {...ikat.angka('jedaHasil')}
        ikon="flag"
        nama="Kartu hasil"
        satuan="dtk"
        ket={`Lama kartu hasil (${isiHasil}) sebelum lomba berikut mulai otomatis.`}
      />
      {children}
    </GridAngka>
    <JudulKecil
      info={`Tim pertama yang memenangi sekian lomba merebut ${piala}, lalu skor seri kembali 0–0. Lomba seri tidak dihitung.`}
    >
      Seri PIALA
    </JudulKecil>
    <PilihanKartu {...ikat.pilihan('seriPiala')} label="Seri PIALA" lebar={120} pilihan={PILIHAN_SERI_PIALA} />
    <JudulKecil info="Penuh = zoom & kilat di momen besar. Singkat = tanpa zoom momen. Mati = tanpa zoom & kilat. Gerak lambat akhir tetap mengikuti pengaturan di atas.">
      Sinematik
    </JudulKecil>
    <PilihanKartu
      {...ikat.pilihan('sinematik')}
      label="Sinematik"
      lebar={160}
      pilihan={[
        { id: 'penuh', nama: 'Penuh', sub: 'Zoom & kilat', gambar: sinematik.penuh },
        { id: 'singkat', nama: 'Singkat', sub: 'Tanpa zoom momen', gambar: sinematik.singkat },
        { id: 'mati', sub: 'Tanpa zoom & kilat', ...MATI },
      ]}
    />
  </BagianKartu>
);
