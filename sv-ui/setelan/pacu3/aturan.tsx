/*
 * Builds the race rules page of 'pacu3'. The page frame passes the settings document to
 * `AturanKlasik`, which fills the race sections shared through `../lomba/aturan` with this game's
 * texts, pictures and tiers, then adds the viewer card. Most numbers in the texts are worked out
 * from the current rules, so they change with the settings they explain.
 */
import {
  AKSI,
  DURASI_PRESET,
  JENDELA_KETUKAN,
  JOIN_BAWAAN,
  KESULITAN,
  KESULITAN_LABEL,
  type KesulitanPacu3,
  kindPapanHarga,
  LAJU_RANTAI,
  meterKoinAturan,
  RENTANG,
  type SetelanPacu3,
} from '../../../sv-game/shared/pacu3';
import { formatAngka, formatDesimal } from '../../inti/dasar/angka';
import { ikatAturan } from '../aturan/ikat';
import { BagianKartu, KartuAngka, PilihanKartu, SaklarKartu } from '../kartu';
import {
  BagianArusBalik,
  BagianDetikTerakhir,
  BagianDorongan,
  BagianLomba,
  BagianWin,
  HalamanAturanLomba,
  JudulKecil,
  KekuatanHost,
} from '../lomba/aturan';
import { ikatLomba } from '../lomba/ikat';
import type { PropsGame } from '../rute/halaman';
import { TOMBOL_KAYUH_PACU3 } from './game';
import { KartuPenontonPacu3 } from './penonton';

/**
 * The record type demands an entry for each difficulty, so adding one to `KesulitanPacu3` fails to
 * compile until it has a picture and a text. `gambar` is the action name passed to `fotoAksi`; as
 * a plain string, a misspelt one is not caught here.
 */
const RUPA_KESULITAN: Readonly<Record<KesulitanPacu3, { gambar: string; ket: string }>> = {
  mudah: {
    gambar: 'pompong',
    ket: 'Jendela ketukan paling lebar: cocok untuk host yang baru mencoba atau sambil banyak bicara.',
  },
  sedang: { gambar: 'maju2', ket: 'Bawaan: perlu mengikuti irama gendang, tetap santai untuk live panjang.' },
  sulit: { gambar: 'harimau', ket: 'Jendela ketukan sempit: hanya kayuhan yang benar-benar tepat yang SERENTAK.' },
};

function AturanKlasik({ dokumen }: { dokumen: SetelanPacu3 }) {
  const { aturan, papan } = dokumen;
  // `kind.maju[i]` and `kind.mundur[i]` are paired with `papan.koin[i]` further down, so the three
  // lists must keep the same tier order.
  const kind = kindPapanHarga(papan.koin);
  // This binding goes whole to the shared race sections, which draw their own cards from it. It
  // also supplies the number props for `kompangLike` and the picture helpers.
  const ikat = ikatLomba('pacu3', aturan, RENTANG);
  // A second binding over the same rules, used for the difficulty choice and the final sprint
  // switch. It is given no ranges, as no number card is built from it.
  const { pilihan, saklar } = ikatAturan(aturan, 'pacu3');
  const { foto, fotoAksi } = ikat;
  // `hostKuat` is a percentage. At 100 the no-gift text shows ±60 m, and a top chain value of 12
  // with `hostKuat` at 50 gives +6,0 or +6 percent speed, depending on the formatter.
  // `JENDELA_KETUKAN` is in seconds, so 0.09 is shown as ±90 ms. The metres of each tier are
  // computed with the current rules, so the push section follows a change in metres per coin at
  // once.
  return (
    <>
      <BagianLomba
        ikat={ikat}
        gambar={foto('splash')}
        preset={DURASI_PRESET}
        teks={{
          peserta: 'Jalur Anda & jalur saingan',
          menang: 'jalur Anda',
          kalah: 'jalur saingan',
          tanpaGift: `host yang mengayuh tepat di ketukan menang tipis (paling banyak ±${formatAngka(aturan.hostKuat * 0.6)} m), host yang diam kalah`,
        }}
      />
      <BagianArusBalik ikat={ikat} />
      <BagianKartu
        gambar={fotoAksi('maju1')}
        judul="Host · Kayuh Serempak"
        info={`Ketuk ${TOMBOL_KAYUH_PACU3} (atau tombol KAYUH di layar) tepat saat cincin di gendang mengecil ke ketukan: SERENTAK! Terlalu cepat atau terlambat = KACAU! (jalur tertahan sebentar, rantai mulai lagi dari nol). Hanya bagian host yang berubah; kekuatan gift kedua tim tetap sama.`}
      >
        <JudulKecil>Tingkat kesulitan</JudulKecil>
        <PilihanKartu
          {...pilihan('kesulitan')}
          label="Tingkat kesulitan"
          lebar={160}
          contain
          pilihan={KESULITAN.map((id) => ({
            id,
            nama: KESULITAN_LABEL[id],
            sub: `±${Math.round(JENDELA_KETUKAN[id] * 1000)} ms dari ketukan`,
            gambar: fotoAksi(RUPA_KESULITAN[id].gambar),
            ket: RUPA_KESULITAN[id].ket,
          }))}
        />
        <KekuatanHost
          ikat={ikat}
          gerak="kayuhan"
          ket={`Rantai SERENTAK ×10, ×20 … menambah laju jalur Anda sampai +${formatDesimal((Math.max(...LAJU_RANTAI) * aturan.hostKuat) / 100, 1)} %. Diam lebih dari 1,5 detik = pendayung capek dan jalur tertinggal. 100 % = bawaan.`}
        >
          <SaklarKartu
            {...saklar('sprintAkhir')}
            gambar={foto('splash')}
            nama={`PACU! ${aturan.hitungAkhir} detik akhir`}
            ket="Tempo gendang naik dan kayuhan host dihitung ×2. Kayuhan terakhir bisa menentukan foto finis yang tipis."
          />
        </KekuatanHost>
      </BagianKartu>
      <BagianDetikTerakhir
        ikat={ikat}
        gambar={foto('duakubu-sinema')}
        ketHitung={`Hitung mundur PACU! di ${aturan.hitungAkhir} detik terakhir lomba.`}
      />
      <BagianDorongan
        ikat={ikat}
        AKSI={AKSI}
        tingkat={papan.koin.map((koin, i) => ({
          maju: kind.maju[i],
          mundur: kind.mundur[i],
          koin,
          meter: meterKoinAturan(aturan, koin),
        }))}
        info="Koin tiap tingkat diatur di Aksi game; nilai tiap tingkat sama untuk dua tim. Semua dorongan yang berjalan bersamaan dijumlah. Gift dua kubu bersamaan = ADU KUAT; like, follow & share ikut mendorong tetapi tidak memicu ADU KUAT."
        tempatLike="kartu Penonton, tim & podium di bawah"
      >
        <KartuAngka
          {...ikat.angka('kompangLike')}
          ikon="suara"
          nama="Kompang tepian tiap"
          satuan="like"
          step={50}
          ket="Tiap sekian like selama live, kerumunan tepian menabuh kompang. Hanya hiasan, tidak mengubah lomba. 0 = mati."
        />
      </BagianDorongan>
      <BagianWin
        ikat={ikat}
        gambar={foto('splash')}
        judul="WIN & PIALA"
        isiHasil="podium per tim, penentu, rantai SERENTAK terpanjang"
        piala="Piala"
        sinematik={{ penuh: foto('splash'), singkat: fotoAksi('maju5') }}
      />
      <KartuPenontonPacu3 d={dokumen} />
    </>
  );
}

/**
 * `likeTiap` is the default interval, not the one saved in the document.
 */
export const HalamanAturanPacu3 = ({ game }: PropsGame) => (
  <HalamanAturanLomba id="pacu3" game={game} likeTiap={JOIN_BAWAAN.likeTiap}>
    {(dokumen) => <AturanKlasik dokumen={dokumen} />}
  </HalamanAturanLomba>
);
