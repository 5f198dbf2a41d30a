import { levelDariKoin } from '../../../sv-game/shared/hud';
import { modulGerobak, modulJelajah, modulLari } from '../../../sv-game/shared/roblox';
import type { OrangRoblox, PapanLombaRoblox, PelariRoblox } from '../../../sv-game/shared/roblox/pesan';
import type { AksiRoblox, Peserta } from '../../roblox/tipe';
import { LAMA_HASIL, lanjutkan, type OpsiTiruan, type Tiruan } from './tipe';

const LAMA_HITUNG = 3;
/** Seconds that a lobby still lasts once enough viewers have come. */
const LOBI_CUKUP = 10;
const PANJANG_LARI = 5670;
/** No overlay shows more rows. */
const BARIS_PAPAN = 6;

interface Pelari extends Peserta {
  host: boolean;
  uji?: boolean;
  m: number;
  koin: number;
  /** Studs that were pushed while no race ran. */
  bekal: number;
  /** Seconds for which he still stands. */
  henti: number;
  /** Has written, liked or given something since the last race. */
  hadir: boolean;
  /** Order of joining. */
  nomor: number;
}

/** What holds others back: studs and seconds. */
interface Hambatan extends Required<Pick<AksiRoblox, 'kind' | 'tahan' | 'henti'>> {
  /** The sender's id. */
  dari: string;
}

/** A race under a game's rules: studs, studs a second, and when its lobby ends. */
interface Lintasan {
  panjang: number;
  laju: number;
  /** Seconds; Infinity waits for the start button, or for `cukup` viewers. */
  lobi: number;
  cukup?: number;
  maksPelari: number;
  /** Who stays for the next race: those who do something, all, or nobody. */
  peserta: 'aktif' | 'semua' | 'reset';
  tema?: string;
  lap?: number;
}

/** What a game adds to the common race. */
interface BedaLomba {
  lintasan(aturan: object, ronde: number): Lintasan;
  /** Whom an action holds back, other than the leader. */
  sasaran?: Readonly<Record<string, 'depan' | 'tigaTerdepan'>>;
  warna?(pelari: Pelari): string;
  /** Sees every action; gives further studs for its sender. `bagian` is the leader's share of the track. */
  saatAksi?(aksi: AksiRoblox, pelari: Pelari, lomba: { bagian: number; waktu: number }): number;
  saatMenang?(pelari: Pelari): void;
  papan?(terdepan: number): Partial<PapanLombaRoblox>;
  /** The game's own state, which is changed in place. */
  milik?: object;
}

const orang = ({ nama, avatar, roblox }: OrangRoblox): OrangRoblox => ({ nama, avatar, roblox });

/** Host and viewers run at one speed, pushes add their studs, and the first at the finish wins. */
function buatLomba({ host, ronde, aturan: awal, pendengar, potret }: OpsiTiruan, beda: BedaLomba): Tiruan {
  let aturan = awal;
  const k = lanjutkan(potret, {
    ronde,
    fase: 'lobi' as PapanLombaRoblox['fase'],
    faseT: 0,
    waktu: 0,
    /** When the lobby had enough viewers. */
    cukupPada: Number.POSITIVE_INFINITY,
    /** A running race keeps its track. */
    lintasan: beda.lintasan(aturan, ronde),
    semua: new Map<string | null, Pelari>(),
    /** Who found the race full. */
    menunggu: new Map<string, Peserta>(),
    /** Sent while no race ran; by sender and action. */
    tunda: new Map<string, Hambatan>(),
    milik: beda.milik ?? {},
  });
  k.milik = Object.assign(beda.milik ?? {}, k.milik);
  /** The rules as they are now. */
  let kini = beda.lintasan(aturan, k.ronde);

  /** Of equals, the one who joined first is ahead. */
  const urutan = () => [...k.semua.values()].sort((a, b) => b.m - a.m);
  const yangDihitung = () => urutan().filter(({ uji }) => !uji);
  const terdepan = () => yangDihitung()[0].m;
  const penuh = () => yangDihitung().length >= kini.maksPelari;

  function pelariBaru(kunci: string | null) {
    // Who comes late starts behind the pack.
    const m = k.fase === 'lari' ? yangDihitung()[yangDihitung().length - 1].m : 0;
    return { host: kunci === null, m, koin: 0, bekal: 0, henti: 0, hadir: true, nomor: k.semua.size };
  }

  function daftarkan(siapa: Peserta, kunci: string | null = siapa.id): Pelari {
    const pelari = Object.assign(k.semua.get(kunci) ?? pelariBaru(kunci), siapa);
    k.semua.set(kunci, pelari);
    k.menunggu.delete(siapa.id);
    return pelari;
  }
  daftarkan({ ...host, id: '' }, null);

  function ikut(siapa: Peserta) {
    if (k.semua.has(siapa.id) || !penuh()) daftarkan(siapa).hadir = true;
    else k.menunggu.set(siapa.id, siapa);
  }

  function masukFase(baru: typeof k.fase) {
    k.fase = baru;
    k.faseT = 0;
    k.cukupPada = Number.POSITIVE_INFINITY;
  }

  function cariSasaran(kind: string, dari: string): Pelari[] {
    const urut = yangDihitung();
    const lain = urut.filter(({ id }) => id !== dari);
    const sasaran = beda.sasaran?.[kind];
    if (sasaran === 'tigaTerdepan') return lain.slice(0, 3);
    // Nobody runs ahead of the leader: the next one is hit.
    const depan = sasaran === 'depan' ? urut.findIndex(({ id }) => id === dari) - 1 : 0;
    return lain.slice(Math.max(0, depan)).slice(0, 1);
  }

  function hambat({ kind, dari, tahan, henti }: Hambatan) {
    for (const pelari of cariSasaran(kind, dari)) {
      pelari.m = Math.max(0, pelari.m - tahan);
      pelari.henti += henti;
    }
  }

  function tunda(baru: Hambatan) {
    const kunci = `${baru.kind}:${baru.dari}`;
    const { tahan = 0, henti = 0 } = k.tunda.get(kunci) ?? {};
    k.tunda.set(kunci, { ...baru, tahan: baru.tahan + tahan, henti: baru.henti + henti });
  }

  function berangkat() {
    masukFase('lari');
    for (const pelari of k.semua.values()) Object.assign(pelari, { m: pelari.bekal, bekal: 0, henti: 0 });
    for (const hambatan of k.tunda.values()) hambat(hambatan);
    k.tunda.clear();
  }

  function akhiri() {
    if (k.fase === 'hasil') return;
    if (k.fase !== 'lari') berangkat();
    masukFase('hasil');
    const pelari = yangDihitung();
    const tiga = pelari.slice(0, 3);
    beda.saatMenang?.(tiga[0]);
    // What viewers do from here on is for the next race.
    if (kini.peserta !== 'aktif') for (const satu of pelari) satu.hadir = false;
    pendengar.hasil(
      {
        juara: tiga.map(({ nama }) => nama),
        foto: tiga.map(orang),
        ronde: k.ronde,
        tema: k.lintasan.tema,
        peserta: pelari.length,
      },
      { hasil: tiga[0].host ? 'menang' : 'kalah', mvp: null },
    );
  }

  /** After a race that nobody stays for, likes alone keep nobody. */
  const menghadirkan = (cara: unknown) => cara !== 'like' || kini.peserta !== 'reset';

  /** Those who have waited come first, but for what was paid in the meantime. */
  function susunPeserta() {
    const [tuanRumah, ...lama] = [...k.semua].filter(([, { uji }]) => !uji);
    const tinggal = lama.filter(([, { hadir }]) => hadir || kini.peserta === 'semua');
    if (kini.peserta === 'aktif') for (const [, pelari] of tinggal) pelari.hadir = false;
    const membayar = tinggal.filter(([, { bekal }]) => bekal > 0 || kini.peserta === 'semua');
    const lain = tinggal.filter((satu) => !membayar.includes(satu));
    const menunggu = [...k.menunggu.values()];
    k.menunggu.clear();
    k.semua.clear();
    for (const [kunci, pelari] of [tuanRumah, ...membayar]) k.semua.set(kunci, pelari);
    for (const siapa of menunggu) ikut(siapa);
    for (const [kunci, pelari] of lain) {
      if (penuh()) k.menunggu.set(pelari.id, { ...orang(pelari), id: pelari.id });
      else k.semua.set(kunci, pelari);
    }
  }

  function rondeBerikut() {
    k.ronde++;
    k.waktu = 0;
    kini = beda.lintasan(aturan, k.ronde);
    k.lintasan = kini;
    masukFase('lobi');
    susunPeserta();
    for (const pelari of k.semua.values()) pelari.m = 0;
  }

  function lari(dt: number) {
    k.waktu += dt;
    let finis = false;
    for (const pelari of k.semua.values()) {
      pelari.m += k.lintasan.laju * Math.max(0, dt - pelari.henti);
      pelari.henti = Math.max(0, pelari.henti - dt);
      finis ||= !pelari.uji && pelari.m >= k.lintasan.panjang;
    }
    if (finis) akhiri();
  }

  /** Seconds until the start's countdown. */
  const sisaLobi = () => Math.min(kini.lobi, k.cukupPada + LOBI_CUKUP) - k.faseT;

  function lobi() {
    const { cukup = Number.POSITIVE_INFINITY } = kini;
    const naik = yangDihitung().filter(({ host, hadir }) => hadir && !host).length;
    if (naik >= cukup) k.cukupPada = Math.min(k.cukupPada, k.faseT);
    if (sisaLobi() <= 0) masukFase('hitung');
  }

  const baris = (pelari: Pelari): PelariRoblox => ({
    ...orang(pelari),
    m: Math.min(pelari.m, k.lintasan.panjang),
    lv: levelDariKoin(pelari.koin),
    host: pelari.host,
    warna: beda.warna?.(pelari),
  });

  return {
    akhiri,
    ikut,
    fase: () => k.fase,
    potret: () => k,
    atur(baru) {
      aturan = baru;
      kini = beda.lintasan(aturan, k.ronde);
      if (k.fase === 'lobi') k.lintasan = kini;
      for (const siapa of k.menunggu.values()) if (!penuh()) daftarkan(siapa);
    },
    mulai() {
      if (k.fase === 'lobi') masukFase('hitung');
    },
    /** Likes keep a runner in; a comment also brings back who has left. */
    hadir(siapa, cara) {
      const pelari = k.semua.get(siapa.id);
      if (pelari) pelari.hadir ||= menghadirkan(cara);
      else if (cara === 'chat') ikut(siapa);
    },
    aksi(aksi) {
      const { siapa, kind, tahan = 0, henti = 0, uji } = aksi;
      // Who pays always gets a place.
      if (aksi.gratis && !k.semua.has(siapa.id)) return;
      const pelari = daftarkan(siapa);
      pelari.hadir ||= menghadirkan(aksi.gratis);
      pelari.uji = uji;
      pelari.koin += aksi.koin;
      const berlari = k.fase === 'lari';
      const bagian = berlari ? terdepan() / k.lintasan.panjang : 0;
      const dorong = (aksi.dorong ?? 0) + (beda.saatAksi?.(aksi, pelari, { bagian, waktu: k.waktu }) ?? 0);
      // A test moves no real runner.
      if (tahan + henti > 0 && !uji) (berlari ? hambat : tunda)({ kind, dari: siapa.id, tahan, henti });
      pelari[berlari ? 'm' : 'bekal'] += dorong;
    },
    langkah(dt) {
      k.faseT += dt;
      if (k.fase === 'lari') lari(dt);
      else if (k.fase === 'lobi') lobi();
      else if (k.fase === 'hitung' && k.faseT >= LAMA_HITUNG) berangkat();
      else if (k.fase === 'hasil' && k.faseT >= LAMA_HASIL) rondeBerikut();
    },
    papan: (): PapanLombaRoblox => ({
      ...{ fase: k.fase, waktu: k.waktu, ronde: k.ronde, panjang: k.lintasan.panjang, peserta: k.semua.size },
      urut: urutan().slice(0, BARIS_PAPAN).map(baris),
      lobi: k.fase === 'lobi' && Number.isFinite(sisaLobi()) ? Math.ceil(sisaLobi()) : 0,
      ...{ tema: k.lintasan.tema, lap: k.lintasan.lap },
      ...beda.papan?.(Math.min(terdepan(), k.lintasan.panjang)),
    }),
  };
}

export const buatLari = (opsi: OpsiTiruan): Tiruan =>
  buatLomba(opsi, {
    lintasan(dunia, ronde) {
      const { lamaLomba, lobi, maksPelari, peserta, tema } = modulLari.clean({ aturan: dunia }).aturan;
      return {
        ...{ panjang: PANJANG_LARI, laju: PANJANG_LARI / lamaLomba, lobi, maksPelari, peserta },
        tema: tema[(ronde - 1) % tema.length],
      };
    },
    sasaran: { tomat: 'depan', kulit: 'depan', meteor: 'tigaTerdepan' },
  });

export function buatJelajah(opsi: OpsiTiruan): Tiruan {
  const milik = {
    tap: new Map<string, OrangRoblox & { n: number }>(),
    /** Each runner's longest run of wins, and the one that goes on. */
    terbaik: new Map<string, OrangRoblox & { v: number }>(),
    bertahan: null as { id: string; nama: string; s: number } | null,
  };

  function papanStreak() {
    const top = [...milik.terbaik.values()].sort((a, b) => b.v - a.v).slice(0, 3);
    const { bertahan } = milik;
    const streak = {
      top: top.map(({ nama, v }) => ({ n: nama, v })),
      bertahan: bertahan && { n: bertahan.nama, s: bertahan.s },
    };
    return modulJelajah.bersihPapan({ streak }, (nama) => top.find((siapa) => siapa.nama === nama)?.avatar);
  }

  return buatLomba(opsi, {
    milik,
    lintasan(dunia) {
      const { lap, lama, lobi, maksPelari, peserta } = modulJelajah.clean({ aturan: dunia }).aturan;
      return {
        ...{ panjang: modulJelajah.PANJANG * lap, laju: modulJelajah.PANJANG / lama },
        ...{ lobi, maksPelari, peserta, lap },
      };
    },
    saatAksi({ siapa, tap: n }) {
      if (n) milik.tap.set(siapa.id, { ...orang(siapa), n: (milik.tap.get(siapa.id)?.n ?? 0) + n });
      return 0;
    },
    saatMenang(pelari) {
      const { id, nama } = pelari;
      const s = milik.bertahan?.id === id ? milik.bertahan.s + 1 : 1;
      milik.bertahan = { id, nama, s };
      milik.terbaik.set(id, { ...orang(pelari), v: Math.max(milik.terbaik.get(id)?.v ?? 0, s) });
    },
    papan: (terdepan) => ({
      tema: modulJelajah.zonaDi(terdepan).id,
      tap: [...milik.tap.values()].sort((a, b) => b.n - a.n).slice(0, BARIS_PAPAN),
      ...papanStreak(),
    }),
  });
}

const LAMA_SOROT = 8;

export function buatGerobak(opsi: OpsiTiruan): Tiruan {
  const { FINIS, LAJU_DASAR, WARNA_HOST, WARNA_PEMIMPIN, GO } = modulGerobak;
  const warna = ({ host, nomor }: Pelari) => (host ? WARNA_HOST : WARNA_PEMIMPIN[(nomor - 1) % WARNA_PEMIMPIN.length]);
  /** The race times of the GO comments that still count. */
  const milik = { teriakan: [] as number[] };

  /** The comment that completes the crowd's count lets its writer's cart fly. */
  function hitungGo(waktu: number): number {
    const masih = milik.teriakan.filter((pada) => pada <= waktu && waktu - pada < GO.jendela);
    milik.teriakan = [...masih, waktu];
    if (milik.teriakan.length < GO.target) return 0;
    milik.teriakan = [];
    return GO.dorong;
  }

  return buatLomba(opsi, {
    milik,
    warna,
    lintasan(dunia) {
      const { mode, waktu, otomatisJumlah } = modulGerobak.clean({ aturan: dunia }).aturan;
      return {
        panjang: FINIS,
        laju: LAJU_DASAR,
        lobi: mode === 'waktu' ? waktu : Number.POSITIVE_INFINITY,
        cukup: mode === 'otomatis' ? otomatisJumlah : undefined,
        maksPelari: Number.POSITIVE_INFINITY,
        peserta: 'semua',
      };
    },
    saatAksi({ kind, koin }, pelari, { bagian, waktu }) {
      const { nama, avatar, roblox } = pelari;
      const penerima = { nama, roblox, warna: warna(pelari) };
      if (kind === 't100')
        opsi.pendengar.efek({ sin: true, by: { name: nama, avatar }, penerima, koin, dtk: LAMA_SOROT });
      return kind === 'go' && bagian >= GO.mulaiFraksi ? hitungGo(waktu) : 0;
    },
  });
}
