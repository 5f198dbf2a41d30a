// The four big pictures of the dearest gifts. The page cuts a sticker's outline round each, so all that flies is solid.
import type { Titik } from '../../../../sv-game/runtime/kanvas/sprite/tipe';
import { utuh } from '../../atlas/bingkai';
import { type LenganRig, lenganRig } from '../../bentuk/rig-kuali';
import { type Bahan, bulat, geser, gores, kilau, pulas, ulang } from '../../kuas';
import { type Letak, taruh } from '../../lapis';
import { tampah } from '../lomba/anyaman';
import { BAHAN, buatKuas, kutub, LOGIS, pasang, pendar, type Ruas, tabung, WARNA_GARIS } from '../lomba/gaya';
import { bintang } from '../lomba/hiasan';
import { bakso, kerupukBawang, kerupukKeriting, mangkokAyam, sutil } from './aksi/dapur';
import { BADAN_KOMODO, ekorKomodo, KAKI_KOMODO, kepalaKomodo, syal } from './aksi/komodo';
import { CABAI_LENGKUNG, CABAI_LURUS, gerobakUtuh } from './aksi/mundur';
import { handuk, lengan, medaliBelanga } from './pelari/belanga';
import { depanKarung, KEADAAN } from './pelari/karung';
import { GARIS } from './pelari/kuali';
import { ekorIkat, kepalaBelanga, kepalaKuali, WAJAH_BELANGA, WAJAH_KUALI } from './pelari/sosok';

const kuas = buatKuas(5);
const { padat, keping } = kuas;
const AWAN: Bahan = ['#FFFFFF', '#F2F8FF', '#A9C4F0'];
const DEBU: Bahan = ['#FFF6DC', '#F3D9A4', '#C99A5C'];

/** Places a figure so that its face, which lies at `wajah` in it, comes to the place given. */
const diWajah = (isi: string, wajah: { x: number; y: number }, [x, y]: Titik, letak: Letak) =>
  taruh(geser(-wajah.x, -wajah.y, isi), { ...letak, x, y });

/** A bank of cloud or dust on y 678 from one x to another, as high at each end as it is told. */
function gumpalan(bahan: Bahan, [dari, tinggiDari]: Titik, [ke, tinggiKe]: Titik): string {
  const lapis = (bagian: number, mulai: number) => {
    const gumpal: Ruas[] = [];
    for (let x = dari + mulai; x <= ke; x += gumpal[gumpal.length - 1][2] * 1.25) {
      const tinggi = (tinggiDari + ((tinggiKe - tinggiDari) * (x - dari)) / (ke - dari)) * bagian;
      const jari = tinggi * [0.36, 0.5, 0.3, 0.44][gumpal.length % 4];
      gumpal.push([x, 678 - jari - (gumpal.length % 2) * (tinggi - 2 * jari), jari]);
    }
    const ikal = gumpal.map(([x, y, jari]) =>
      jari > 30
        ? taruh(gores('M-22 8a23 23 0 1 1 40 12a14 14 0 1 1 -14 -22', bahan[2], 4.5), { x, y, skala: jari / 50 })
        : '',
    );
    const alas = tabung([dari + mulai, 662, 16], [gumpal[gumpal.length - 1][0], 668, 10]);
    return padat([alas, ...gumpal.map(([x, y, jari]) => bulat(x, y, jari))], bahan, {
      bulat: 12,
      garis: bagian,
      corak: ikal.join(''),
    });
  };
  return lapis(1, 0) + lapis(0.55, 40);
}

/** A streak of wind or speed. */
const lesatan = (bahan: Bahan, ...ruas: Ruas[]) => padat(tabung(...ruas), bahan, { bulat: 5, garis: 0.8 });
const percik = (x: number, y: number, jari: number) =>
  taruh(padat(bintang(0, 0, jari), BAHAN.emas, { bulat: 4, garis: 0.8 }), { x, y, putar: x });

/** An arm as long and as stout as a pose needs. */
const lenganKuali = (x: number, y: number, pose: LenganRig) =>
  taruh(lenganRig(pose, { ...GARIS, tebal: 3.4 }), { x, y, skala: 1.35 });
const lenganBelanga = (x: number, y: number, pose: LenganRig) => taruh(lengan(pose), { x, y, skala: 1.25 });

/** The hero sitting low in his sack, round the middle of his body. */
const kualiBerkarung = (kepala: string, keadaan: keyof typeof KEADAAN, tinggi: number) =>
  kepala + geser(0, tinggi, depanKarung(KEADAAN[keadaan], BAHAN.jingga));

/** He flies on the winnowing tray, arms wide. */
function tampahTerbang(wajah: Titik): string {
  const kuali =
    ekorIkat(14, 1.5) +
    lenganKuali(-92, 10, { siku: [-40, 14], tangan: [-66, -8], telapak: 'buka', cermin: true }) +
    lenganKuali(92, 10, { siku: [38, 0], tangan: [46, -52], telapak: 'kepal' }) +
    kualiBerkarung(kepalaKuali('semangat', { x: -12, y: -106, putar: -12 }), 'mampat', 194);
  return [
    lesatan(AWAN, [44, 420, 2], [110, 400, 8], [190, 398, 10], [250, 404, 1]),
    lesatan(BAHAN.kuning, [44, 480, 2], [130, 452, 11], [330, 450, 18]),
    lesatan(BAHAN.jingga, [44, 540, 2], [130, 500, 15], [330, 500, 24]),
    gumpalan(AWAN, [96, 130], [620, 110]),
    taruh(tampah(buatKuas(4), 196, 54, BAHAN.jingga), { x: 420, y: 524, putar: -11, skala: 1.3 }),
    diWajah(kuali, WAJAH_KUALI, wajah, { putar: -7, skala: 1.2 }),
    taruh(kerupukKeriting(buatKuas(8)), { x: 110, y: 300, skala: 0.58 }),
    taruh(kerupukBawang(buatKuas(9)), { x: 226, y: 134, skala: 0.48, putar: 20 }),
    percik(606, 136, 30),
    percik(650, 396, 20),
    percik(90, 190, 20),
  ].join('');
}

// biome-ignore format: a spine
const EKOR_TEGAK: Ruas[] = [[26, 13, 47], [-22, 12, 38], [-62, -14, 26], [-72, -60, 16], [-54, -104, 9], [-58, -140, 2]];

/** The komodo at full stretch, its head thrust at the viewer; in the pixels of its body's frame. */
function komodoMenerjang(penunggang: string): string {
  const di = (nama: keyof typeof BADAN_KOMODO.titik, letak: Letak = {}): Letak => {
    const [x, y] = BADAN_KOMODO.titik[nama];
    return { x, y, ...letak };
  };
  return [
    pasang(KAKI_KOMODO.belakangB, di('pinggul2', { putar: 44 })),
    pasang(KAKI_KOMODO.depanA, di('bahuDepan', { x: 236, y: 112, putar: -6 })),
    taruh(ekorKomodo(EKOR_TEGAK), di('ekor')),
    BADAN_KOMODO.gambar(),
    pasang(KAKI_KOMODO.belakangA, di('pinggul', { x: 62, y: 108, putar: 12, skala: 1.08 })),
    pasang(KAKI_KOMODO.depanA, di('bahuDepan', { x: 172, y: 110, putar: 16, skala: 1.12 })),
    penunggang,
    taruh(kepalaKomodo(36), di('leher', { x: 260, putar: 14, skala: 1 })),
    taruh(syal(), di('syal')),
  ].join('');
}

/** He rides the komodo, his fist in the air. */
function tungganganKomodo(wajah: Titik): string {
  const kuali =
    ekorIkat(-44, 1.2) +
    lenganKuali(92, 6, { siku: [44, 4], tangan: [52, -52], telapak: 'kepal' }) +
    kualiBerkarung(kepalaKuali('senang', { x: -176, y: -66, putar: -36, skala: 0.86 }), 'regang', 256) +
    lenganKuali(-96, 22, { siku: [-26, 26], tangan: [2, 48], telapak: 'genggam' });
  const penunggang = diWajah(kuali, WAJAH_KUALI, wajah, { putar: -2, skala: 0.98 });
  const keDunia = 'translate(306 462) rotate(-14) scale(1.24) translate(-144.5 -81)';
  const keBadan = 'translate(144.5 81) scale(0.8065) rotate(14) translate(-306 -462)';
  return [
    gumpalan(DEBU, [94, 140], [600, 50]),
    `<g transform="${keDunia}">${komodoMenerjang(`<g transform="${keBadan}">${penunggang}</g>`)}</g>`,
    percik(560, 190, 30),
    percik(630, 560, 22),
    percik(130, 270, 18),
  ].join('');
}

/** The rival in his sack, round the middle of his bowl. The sack's lettering stays readable when he is mirrored. */
const belangaBerkarung = (kepala: string, keadaan: keyof typeof KEADAAN, tinggi: number) =>
  kepala +
  taruh(depanKarung(KEADAAN[keadaan], BAHAN.biru), { y: tinggi, cermin: true }) +
  geser(3, 58, handuk()) +
  geser(25, 66, medaliBelanga());

/** The rival charges with the meatball cart. */
function serbuanGerobak(wajah: Titik): string {
  const belanga =
    belangaBerkarung(kepalaBelanga('tawa'), 'regang', 256) +
    lenganBelanga(-108, 22, { siku: [-32, 16], tangan: [-30, -30], telapak: 'kepal', putar: -6, cermin: true });
  const bola = [
    [92, 290, 22],
    [150, 236, 26],
    [228, 232, 19],
    [66, 372, 16],
  ].map(([x, y, jari]) => bakso(kuas, x, y, jari));
  return [
    lesatan(BAHAN.biru, [678, 452, 2], [640, 460, 8], [560, 464, 14]),
    lesatan(AWAN, [678, 500, 2], [650, 504, 7], [560, 504, 12]),
    gumpalan(DEBU, [250, 50], [630, 124]),
    diWajah(belanga, WAJAH_BELANGA, wajah, { putar: -3, skala: 1.02, cermin: true }),
    taruh(geser(-262, -238, gerobakUtuh()), { x: 246, y: 656, putar: -7, skala: 1.1 }),
    taruh(lengan({ siku: [-26, 40], tangan: [-12, 96], telapak: 'genggam' }), { x: 398, y: 364, skala: 1.3 }),
    ...bola,
    taruh(mangkokAyam(kuas), { x: 296, y: 296, putar: -24, skala: 0.9 }),
  ].join('');
}

/** A tongue of fire from the origin, `tinggi` high, whose tip is blown `condong` aside. */
const lidahApi = (tinggi: number, lebar: number, condong: number) =>
  `M${-lebar} 0C${-lebar * 1.1} ${-tinggi * 0.45} ${condong * 0.2} ${-tinggi * 0.5} ${condong} ${-tinggi}` +
  `C${condong * 0.6 + lebar * 0.6} ${-tinggi * 0.62} ${lebar * 1.1} ${-tinggi * 0.42} ${lebar} 0A${lebar} ${lebar} 0 0 1 ${-lebar} 0Z`;

/** A blaze on the origin; each tongue is its x, height, width and lean. */
function kobaran(...lidah: (readonly [number, number, number, number])[]): string {
  const lapis = (bagian: number, gambar: (d: string) => string) =>
    lidah
      .map(([x, tinggi, lebar, condong]) =>
        geser(x, 0, gambar(lidahApi(tinggi * bagian, lebar * bagian, condong * bagian))),
      )
      .join('');
  return (
    lapis(1, (d) => gores(d, WARNA_GARIS, 10)) +
    lapis(1, (d) => pulas(d, '#F0441E')) +
    lapis(0.82, (d) => pulas(d, '#FF8A1A')) +
    lapis(0.6, (d) => pulas(d, '#FFC93C')) +
    lapis(0.36, (d) => pulas(d, '#FFF6C8'))
  );
}

/** The rival himself as the giant wok, ablaze, tossing the stir-fry. */
function osengRaksasa(wajah: Titik): string {
  const belanga =
    taruh(sutil(buatKuas(5)), { x: -142, y: -44, putar: 14, skala: 0.58 }) +
    kepalaBelanga('pamer') +
    lenganBelanga(-116, 10, { siku: [-38, -6], tangan: [-18, -66], telapak: 'kepal', putar: 14, cermin: true });
  const irisan = ulang(9, (i) => {
    const [x, y] = kutub(190 + i * 17, 190 + (i % 3) * 34, [340, 400]);
    return taruh(
      i % 2 ? keping(tabung([-14, 4, 3], [0, -3, 9], [16, 3, 2]), BAHAN.daun[1]) : kilau(0, 0, 15, '#FFF6C8'),
      { x, y, putar: i * 50 },
    );
  });
  return [
    geser(
      0,
      420,
      kobaran([170, 170, 44, -50], [250, 250, 58, -44], [350, 300, 68, -20], [450, 240, 58, 30], [530, 160, 44, 30]),
    ),
    geser(
      0,
      630,
      kobaran(
        [100, 170, 40, -48],
        [176, 150, 46, -40],
        [544, 150, 46, 40],
        [620, 170, 40, 52],
        [260, 90, 48, -10],
        [460, 90, 48, 10],
        [360, 80, 48, 0],
      ),
    ),
    pendar(350, 380, 150, '#FFF6C8', 0.7, 90),
    diWajah(belanga, WAJAH_BELANGA, wajah, { putar: -4, skala: 1.72, cermin: true }),
    irisan,
    pasang(CABAI_LURUS, { x: 104, y: 250, putar: -50, skala: 0.62 }),
    pasang(CABAI_LENGKUNG, { x: 214, y: 170, putar: 20, skala: 0.56 }),
    pasang(CABAI_LURUS, { x: 430, y: 176, putar: 0, skala: 0.5 }),
  ].join('');
}

/** The page shows `kotakIsi` only, so nothing may be painted outside it. */
const splash = (nama: string, kotakIsi: number[], pivot: Titik, wajah: Titik, gambar: (wajah: Titik) => string) =>
  utuh(`splash/${nama}.webp`, {
    kunci: `splash.${nama}`,
    size: [720, 720],
    pivot,
    titik: { wajah },
    gambar: () => gambar(wajah),
    ciri: { logis: LOGIS, grup: 'splash', kotakIsi },
  });

export const LEMBAR_SPLASH = [
  splash('maju4', [36.1, 78.9, 683.9, 683.9], [36.1, 683.9], [438.6, 304.9], tampahTerbang),
  splash('maju5', [36, 44.8, 683.6, 684], [36, 684], [309.7, 159], tungganganKomodo),
  splash('mundur4', [36.2, 200, 684.1, 684.1], [684.1, 684.1], [483.4, 316.3], serbuanGerobak),
  splash('mundur5', [36.1, 106.5, 683.9, 683.9], [683.9, 683.9], [333.5, 511.2], osengRaksasa),
];
