/*
 * Fills the shared race sections with this game's words, pictures and figures.
 * `HalamanAturanKualibelanga` gives `HalamanAturanLomba` a render function, which is called with
 * the settings document when the classic mode is in force, and `AturanKlasik` then draws the
 * sections in their order. Figures inside the texts are calculated from `aturan` at each render,
 * so they move with every edit of the rules they depend on.
 */
import {
  AKSI,
  type AturanKualibelanga,
  DURASI_PRESET,
  KIND_TINGKAT,
  LAJU_LONCAT,
  LAJU_RANTAI,
  lajuLomba,
  RENTANG,
} from '../../../sv-game/shared/kualibelanga';
import { formatAngka, formatDesimal } from '../../inti/dasar/angka';
import { ikatAturan } from '../aturan/ikat';
import { BagianKartu, KartuAngka, SaklarKartu } from '../kartu';
import {
  BagianArusBalik,
  BagianDetikTerakhir,
  BagianDorongan,
  BagianLomba,
  BagianWin,
  HalamanAturanLomba,
  KekuatanHost,
} from '../lomba/aturan';
import { ikatLomba } from '../lomba/ikat';
import type { PropsGame } from '../rute/halaman';

/**
 * Pairs the two teams' kinds by index, so both lists must run through the tiers in the same order.
 * Label, coins and metres are spread from the `maju` action alone, which is right only while a
 * tier is worth the same for both teams.
 */
const TINGKAT = KIND_TINGKAT.maju.map((maju, i) => ({ ...AKSI[maju], maju, mundur: KIND_TINGKAT.mundur[i] }));

/** Per cent of the race's pace that the longest chain adds. */
const persenMulus = (aturan: AturanKualibelanga) =>
  ((LAJU_LONCAT + LAJU_RANTAI.tiap * LAJU_RANTAI.maks) * aturan.hostKuat) / lajuLomba(aturan);

/** Metres that hops without a chain win in a whole race. */
const meterLoncat = ({ durasi, sprintAkhir, hitungAkhir, hostKuat }: AturanKualibelanga) =>
  (durasi + (sprintAkhir ? hitungAkhir : 0)) * LAJU_LONCAT * (hostKuat / 100);

/**
 * `hostKuat` is a per cent. `persenMulus` therefore multiplies by it without dividing by 100, as
 * its result is a per cent too, while `meterLoncat` divides to get metres. With the sprint on, the
 * last seconds count double, so they are added once more: 200 seconds with a sprint of 15 at
 * strength 50 give 215 × `LAJU_LONCAT` × 0.5 metres.
 */
function AturanKlasik({ aturan }: { aturan: AturanKualibelanga }) {
  // The number cards, choices and pictures of all the sections come from this one binding, so they
  // edit the same rules.
  const ikat = ikatLomba('kualibelanga', aturan, RENTANG);
  // Only the switches are taken from this binding, and an on/off rule has no range, so `RENTANG`
  // is not passed.
  const { saklar } = ikatAturan(aturan, 'kualibelanga');
  const { foto, fotoAksi } = ikat;
  return (
    <>
      <BagianLomba
        ikat={ikat}
        gambar={foto('balapan')}
        preset={DURASI_PRESET}
        teks={{
          peserta: 'Si Kuali & Si Belanga',
          menang: 'Kuali',
          kalah: 'Si Belanga',
          tanpaGift: `host yang meloncat menang tipis (±${formatAngka(Math.round(meterLoncat(aturan)))} m)`,
        }}
      />
      <BagianArusBalik ikat={ikat} />
      <BagianKartu gambar={fotoAksi('maju1')} judul="Host">
        <KekuatanHost
          ikat={ikat}
          gerak="loncatan"
          ket={`Ketuk berirama tepat saat mendarat (MULUS) = sampai +${formatDesimal(persenMulus(aturan), 1)} % laju. Diam lebih dari 1,5 detik = Si Kuali ngos-ngosan dan tertinggal. 100 % = bawaan.`}
        >
          <SaklarKartu
            {...saklar('santai')}
            gambar={foto('balapan')}
            nama="Loncat santai"
            ket="Menahan LONCAT = loncat otomatis pelan (setengah ketukan biasa, tanpa MULUS), paling lama 60 detik per tahan lalu harus dilepas & ditekan lagi."
          />
          <SaklarKartu
            {...saklar('sprintAkhir')}
            gambar={foto('kilat')}
            nama={`SPRINT ${aturan.hitungAkhir} detik akhir`}
            ket="Dorongan loncatan host ×2 di detik-detik akhir. Ketukan terakhir bisa menentukan foto finis yang tipis."
          />
        </KekuatanHost>
      </BagianKartu>
      <BagianDetikTerakhir
        ikat={ikat}
        gambar={foto('kilat')}
        ketHitung={`Spanduk "${aturan.hitungAkhir} DETIK TERAKHIR" dan angka hitung mundur besar di tengah layar.`}
      />
      <BagianDorongan
        ikat={ikat}
        AKSI={AKSI}
        tingkat={TINGKAT}
        info="Nilai tiap tingkat sama untuk dua tim. Semua dorongan yang berjalan bersamaan dijumlah; dua kubu bersamaan = ADU KUAT."
        tempatLike="Aksi game › Gratis"
      />
      <BagianWin
        ikat={ikat}
        gambar={foto('menang')}
        judul="WIN, PIALA & PAWAI"
        isiHasil="MVP, penentu, rekor MULUS"
        piala="Piala Centong"
        sinematik={{ penuh: foto('kilat'), singkat: foto('foto') }}
      >
        <KartuAngka
          {...ikat.angka('pawaiKoin')}
          gambar={foto('foto')}
          nama="PAWAI tiap"
          satuan="koin"
          step={100}
          ket="Koin kumulatif tiap tim selama live. Penuh = pawai kerumunan dengan nama penyumbang, tanpa mengubah lomba. 0 = mati."
        />
      </BagianWin>
    </>
  );
}

/**
 * The choice between the modes is made in `HalamanAturanLomba`, so `AturanKlasik` needs no check
 * of its own. Of the document it gets only `aturan`.
 */
export const HalamanAturanKualibelanga = ({ game }: PropsGame) => (
  <HalamanAturanLomba id="kualibelanga" game={game}>
    {({ aturan }) => <AturanKlasik aturan={aturan} />}
  </HalamanAturanLomba>
);
