import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { buatBusGift } from '../../../runtime/bus-gift';
import type { LoopHalaman } from '../../../runtime/halaman';
import { KENDARAAN_TINGKAT } from '../../../shared/tanjakan/kendaraan';
import { idPilihan, MOBIL_TANJAKAN_UTAMA } from '../../../shared/tanjakan/pilihan';
import { ADEGAN_25, muatAset } from '../../kanvas';
import { buatKanvasUji, pasangSeniUji } from '../../kanvas/bantu-uji';
import { daftarkanSeni25 } from '../../kanvas/daftar-25d';
import { GAMBAR } from '../../kanvas/seni/gambar';
import type { KirimAksi } from '../../sambungkan';
import { buatGame25 } from '../game';
import { buatKlasik25 } from '../lapis-klasik';
import { buatLapisPoles } from '../poles';
import { buatUji25 } from '.';

/** Sprites and anchors that were asked for: those that are there, and those that are not. */
const { ada, kurang } = vi.hoisted(() => ({ ada: new Set<string>(), kurang: new Set<string>() }));

vi.mock('../../kanvas/aset', async (asli) => {
  const modul = await asli<typeof import('../../kanvas/aset')>();
  function sprite(id: string) {
    const hasil = modul.sprite(id);
    (hasil ? ada : kurang).add(id);
    return hasil;
  }
  return { ...modul, sprite, ada: (id: string) => sprite(id) !== null };
});

// Page elements, which have no art.
vi.mock('../../hud/lapis-menang', () => ({ pasangLapisMenang: () => ({ perbarui() {} }) }));

/** What the drawing tries and can do without: further wheels, a pusher's stickers, a giant's label, the other hook. */
const OPSIONAL =
  /#(roda-[34]|stikerSisi)$|^(?!host).*#stiker$|(barongsai|ondel)#label$|^poles\.maju\.pesawat#kaitEkor$/;

let uji: Awaited<ReturnType<typeof rakit>>;

async function rakit() {
  daftarkanSeni25();
  await pasangSeniUji({});
  Object.assign(document, { querySelectorAll: () => [] });
  for (const nama of ['Image', 'KeyboardEvent']) vi.stubGlobal(nama, class {});
  vi.stubGlobal('dispatchEvent', () => {});
  // Every stand-in picture is as large as a sheet, which the store warns of.
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await muatAset();
  for (const [id, entri] of Object.entries(GAMBAR)) {
    entri.titik = new Proxy(entri.titik ?? {}, {
      get: (titik, nama: string) => titik[nama] ?? void kurang.add(`${id}#${nama}`),
    });
  }
  const { ctx, lupakan } = buatKanvasUji();
  const kanvas = { clientWidth: 720, clientHeight: 1280, getContext: () => ctx } as unknown as HTMLCanvasElement;
  const bus = buatBusGift();
  const game = buatGame25({ kanvas, bus, demo: true, input: { gas: false, rem: false } });
  const poles = buatLapisPoles({ game, q: new URLSearchParams() });
  const klasik = buatKlasik25({ game, poles });
  const kirim: KirimAksi = (jenis, n = 1, by = '', ev = '') => {
    const kind = String(jenis);
    const aksi = { kind, n, by, ev };
    const ganti = poles.ubahAksi(kind, 0, aksi) ?? klasik.ubahAksi(kind, 0, aksi);
    bus.ingest(ganti?.kind ?? kind, n, by, ev, '', ganti?.koin);
    return true;
  };
  const loop = { start() {}, stop() {} } as LoopHalaman;
  const U = buatUji25({ game, bus, loop, kirim, panel: false });
  ADEGAN_25.siapGambar = true;
  return {
    U,
    game,
    poles,
    atur(aturan: object) {
      game.atur({ aturan });
      for (const lapis of poles.on ? [poles, klasik] : [klasik, poles]) lapis.atur(aturan);
    },
    main(detik: number) {
      U.maju(detik, 5);
      lupakan();
    },
  };
}

beforeAll(async () => {
  uji = await rakit();
});
afterAll(() => {
  uji.atur({ versi: 'lama' });
  vi.unstubAllGlobals();
});

test.each([
  ['the old rules', { versi: 'lama' }, 'dunia.jalan'],
  ['the classic look', { versi: 'poles', versiPilih: 'klasik' }, 'udara.pesawat'],
  ['the polished look', { versi: 'poles', versiPilih: 'baru' }, 'poles.ikonb.mundur-999'],
])(
  'under %s no scene, vehicle or stretch of road asks for art that is not there',
  { timeout: 60_000 },
  (_, aturan, contoh) => {
    const { U, game, poles, atur, main } = uji;
    const top = ['Ani', 'Budi', 'Citra'].map((nama) => ({ nama, koin: 5 }));
    ada.clear();
    kurang.clear();
    atur(aturan);
    for (const adegan of U.daftarAdegan) {
      U._siapkan(adegan);
      main(game.S.finishT > 0 ? 8 : 3);
    }
    for (const km of aturan.versi === 'poles' ? Object.keys(KENDARAAN_TINGKAT) : []) {
      U._siapkan('like');
      poles.pesan({ t: 'tn_pendukung', maju: { n: 3, top }, mundur: { n: 3, top } });
      U.kirim(km, { nama: 'Ani' });
      main(4);
    }
    for (const mobil of idPilihan(MOBIL_TANJAKAN_UTAMA)) {
      atur({ mobil });
      main(0.2);
    }
    U._siapkan('like');
    poles.pesan({ t: 'tn_go', fase: 'jalan', target: 5, sisa: 30 });
    for (let x = 0; x < game.track!.finish; x += 25) {
      Object.assign(game.car!, { x, y: game.track!.h(x) + 1 });
      main(0.4);
    }
    game.akhiri('menang');
    poles.pesan({ t: 'tn_podium', hasil: 'menang', maju: top, mundur: top });
    main(5);
    expect(ada).toContain(contoh);
    expect([...kurang].filter((nama) => !OPSIONAL.test(nama)).sort()).toEqual([]);
  },
);
