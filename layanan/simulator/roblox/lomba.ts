import { keRekam, saringReal } from '../../../sv-game/shared/bersih/saring';
import { levelDariKoin } from '../../../sv-game/shared/hud';
import { modulGerobak, modulJelajah, modulLari } from '../../../sv-game/shared/roblox';
import type { OrangRoblox, PapanLombaRoblox, PelariRoblox } from '../../../sv-game/shared/roblox/pesan';
import type { AksiRoblox, Peserta } from '../../roblox/tipe';
import { LAMA_HASIL, type OpsiTiruan, type Tiruan } from './tipe';

const LAMA_HITUNG = 3;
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
  /** Order of joining. */
  nomor: number;
}

/** A race under a game's rules: studs, studs a second, and when its lobby ends. */
interface Lintasan {
  panjang: number;
  laju: number;
  /** Seconds; Infinity waits for the start button, or for `cukup` viewers. */
  lobi: number;
  cukup?: number;
  maksPelari: number;
}

/** What a game adds to the common race. */
interface BedaLomba {
  lintasan(aturan: object): Lintasan;
  /** The track of a whole race. */
  tema?(aturan: object, ronde: number): string;
  warna?(pelari: Pelari): string;
  /** Sees every action; gives further studs for its sender. `bagian` is the leader's share of the track. */
  saatAksi?(aksi: AksiRoblox, pelari: Pelari, lomba: { bagian: number; waktu: number }): number;
  saatMenang?(pelari: Pelari): void;
  papan?(aturan: object, terdepan: number): Partial<PapanLombaRoblox>;
}

const orang = ({ nama, avatar, roblox }: OrangRoblox): OrangRoblox => ({ nama, avatar, roblox });

/** Host and viewers run at one speed, pushes add their studs, and the first at the finish wins. */
function buatLomba({ host, ronde, aturan, pendengar }: OpsiTiruan, beda: BedaLomba): Tiruan {
  const semua = new Map<string | null, Pelari>();
  let lintasan = beda.lintasan(aturan);
  let fase: PapanLombaRoblox['fase'] = 'lobi';
  let faseT = 0;
  let waktu = 0;
  /** Set-backs that were sent while no race ran. */
  let tahanTunda = 0;

  function daftarkan(kunci: string | null, siapa: Peserta): Pelari {
    const awal = { host: kunci === null, m: 0, koin: 0, bekal: 0, nomor: semua.size };
    const pelari = Object.assign(semua.get(kunci) ?? awal, siapa);
    semua.set(kunci, pelari);
    return pelari;
  }
  daftarkan(null, { ...host, id: '' });

  /** Of equals, the one who joined first is ahead. */
  const urutan = () => [...semua.values()].sort((a, b) => b.m - a.m);
  const terdepan = () => [...semua.values()].reduce((jauh, { m }) => Math.max(jauh, m), 0);
  const yangDihitung = () => urutan().filter(({ uji }) => !uji);

  function masukFase(baru: typeof fase) {
    fase = baru;
    faseT = 0;
  }

  function tahanPemimpin(stud: number, kecuali?: Pelari) {
    const pemimpin = urutan().find((pelari) => pelari !== kecuali);
    if (pemimpin) pemimpin.m = Math.max(0, pemimpin.m - stud);
  }

  function berangkat() {
    masukFase('lari');
    for (const pelari of semua.values()) Object.assign(pelari, { m: pelari.bekal, bekal: 0 });
    tahanPemimpin(tahanTunda);
    tahanTunda = 0;
  }

  function akhiri() {
    if (fase === 'hasil') return;
    if (fase !== 'lari') berangkat();
    masukFase('hasil');
    const pelari = yangDihitung();
    const tiga = pelari.slice(0, 3);
    beda.saatMenang?.(tiga[0]);
    pendengar.hasil(
      {
        juara: tiga.map(({ nama }) => nama),
        foto: tiga.map(orang),
        ronde,
        tema: beda.tema?.(aturan, ronde),
        peserta: pelari.length,
      },
      { hasil: tiga[0].host ? 'menang' : 'kalah', mvp: null },
    );
  }

  function rondeBerikut() {
    ronde++;
    waktu = 0;
    for (const [kunci, pelari] of semua) {
      pelari.m = 0;
      if (pelari.uji) semua.delete(kunci);
    }
    lintasan = beda.lintasan(aturan);
    masukFase('lobi');
  }

  function lari(dt: number) {
    waktu += dt;
    let finis = false;
    for (const pelari of semua.values()) {
      pelari.m += lintasan.laju * dt;
      finis ||= !pelari.uji && pelari.m >= lintasan.panjang;
    }
    if (finis) akhiri();
  }

  const baris = (pelari: Pelari): PelariRoblox => ({
    ...orang(pelari),
    m: Math.min(pelari.m, lintasan.panjang),
    lv: levelDariKoin(pelari.koin),
    host: pelari.host,
    warna: beda.warna?.(pelari),
  });

  return {
    akhiri,
    fase: () => fase,
    /** A running race keeps its track. */
    atur(baru) {
      aturan = baru;
      if (fase === 'lobi') lintasan = beda.lintasan(aturan);
    },
    mulai() {
      if (fase === 'lobi') masukFase('hitung');
    },
    ikut(siapa) {
      if (semua.has(siapa.id) || semua.size < lintasan.maksPelari) daftarkan(siapa.id, siapa);
    },
    aksi(aksi) {
      // Who pays always gets a place.
      if (aksi.gratis && !semua.has(aksi.siapa.id)) return;
      const pelari = daftarkan(aksi.siapa.id, aksi.siapa);
      pelari.uji = aksi.uji;
      pelari.koin += aksi.koin;
      const bagian = fase === 'lari' ? terdepan() / lintasan.panjang : 0;
      const dorong = (aksi.dorong ?? 0) + (beda.saatAksi?.(aksi, pelari, { bagian, waktu }) ?? 0);
      if (fase === 'lari' && aksi.tahan) tahanPemimpin(aksi.tahan, pelari);
      else tahanTunda += aksi.tahan ?? 0;
      pelari[fase === 'lari' ? 'm' : 'bekal'] += dorong;
    },
    langkah(dt) {
      faseT += dt;
      const cukup = semua.size - 1 >= (lintasan.cukup ?? Number.POSITIVE_INFINITY);
      if (fase === 'lari') lari(dt);
      else if (fase === 'lobi' && (cukup || faseT >= lintasan.lobi)) masukFase('hitung');
      else if (fase === 'hitung' && faseT >= LAMA_HITUNG) berangkat();
      else if (fase === 'hasil' && faseT >= LAMA_HASIL) rondeBerikut();
    },
    papan: (): PapanLombaRoblox => ({
      ...{ fase, waktu, ronde, panjang: lintasan.panjang, peserta: semua.size },
      urut: urutan().slice(0, BARIS_PAPAN).map(baris),
      lobi: fase === 'lobi' && Number.isFinite(lintasan.lobi) ? Math.ceil(lintasan.lobi - faseT) : 0,
      tema: beda.tema?.(aturan, ronde),
      ...beda.papan?.(aturan, terdepan()),
    }),
  };
}

export const buatLari = (opsi: OpsiTiruan): Tiruan =>
  buatLomba(opsi, {
    lintasan(dunia) {
      const { lamaLomba, lobi, maksPelari } = modulLari.clean({ aturan: dunia }).aturan;
      return { panjang: PANJANG_LARI, laju: PANJANG_LARI / lamaLomba, lobi, maksPelari };
    },
    tema(dunia, ronde) {
      const { tema } = modulLari.clean({ aturan: dunia }).aturan;
      return tema[(ronde - 1) % tema.length];
    },
  });

export function buatJelajah(opsi: OpsiTiruan): Tiruan {
  const tap = new Map<string, OrangRoblox & { n: number }>();
  /** Each runner's longest run of wins, and the one that goes on. */
  const terbaik = new Map<Pelari, number>();
  let bertahan: { pelari: Pelari; s: number } | null = null;

  function papanStreak() {
    const top = [...terbaik].sort(([, a], [, b]) => b - a).slice(0, 3);
    const streak = {
      top: top.map(([{ nama }, v]) => ({ n: nama, v })),
      bertahan: bertahan && { n: bertahan.pelari.nama, s: bertahan.s },
    };
    return modulJelajah.bersihPapan({ streak }, (nama) => top.find(([pelari]) => pelari.nama === nama)?.[0].avatar);
  }

  return buatLomba(opsi, {
    lintasan(dunia) {
      const { lap, lama, lobi, maksPelari } = modulJelajah.clean({ aturan: dunia }).aturan;
      return { panjang: modulJelajah.PANJANG * lap, laju: modulJelajah.PANJANG / lama, lobi, maksPelari };
    },
    saatAksi({ siapa, tap: n }) {
      if (n) tap.set(siapa.id, { ...orang(siapa), n: (tap.get(siapa.id)?.n ?? 0) + n });
      return 0;
    },
    saatMenang(pelari) {
      bertahan = { pelari, s: bertahan?.pelari === pelari ? bertahan.s + 1 : 1 };
      terbaik.set(pelari, Math.max(terbaik.get(pelari) ?? 0, bertahan.s));
    },
    papan: (dunia, terdepan) => ({
      lap: saringReal(keRekam(dunia).lap, 1, 3, 1),
      tema: modulJelajah.zonaDi(terdepan).id,
      tap: [...tap.values()].sort((a, b) => b.n - a.n).slice(0, BARIS_PAPAN),
      ...papanStreak(),
    }),
  });
}

const LAMA_SOROT = 8;

export function buatGerobak(opsi: OpsiTiruan): Tiruan {
  const { FINIS, LAJU_DASAR, WARNA_HOST, WARNA_PEMIMPIN, GO } = modulGerobak;
  const warna = ({ host, nomor }: Pelari) => (host ? WARNA_HOST : WARNA_PEMIMPIN[(nomor - 1) % WARNA_PEMIMPIN.length]);
  /** The race times of the GO comments that still count. */
  let teriakan: number[] = [];

  /** The comment that completes the crowd's count lets its writer's cart fly. */
  function hitungGo(waktu: number): number {
    teriakan = [...teriakan.filter((pada) => pada <= waktu && waktu - pada < GO.jendela), waktu];
    if (teriakan.length < GO.target) return 0;
    teriakan = [];
    return GO.dorong;
  }

  return buatLomba(opsi, {
    warna,
    lintasan(dunia) {
      const { mode, waktu, otomatisJumlah } = modulGerobak.clean({ aturan: dunia }).aturan;
      return {
        panjang: FINIS,
        laju: LAJU_DASAR,
        lobi: mode === 'waktu' ? waktu : Number.POSITIVE_INFINITY,
        cukup: mode === 'otomatis' ? otomatisJumlah : undefined,
        maksPelari: Number.POSITIVE_INFINITY,
      };
    },
    saatAksi({ kind }, pelari, { bagian, waktu }) {
      const { nama, avatar, roblox } = pelari;
      const penerima = { nama, roblox, warna: warna(pelari) };
      if (kind === 't100') opsi.pendengar.efek({ sin: true, by: { name: nama, avatar }, penerima, dtk: LAMA_SOROT });
      return kind === 'go' && bagian >= GO.mulaiFraksi ? hitungGo(waktu) : 0;
    },
  });
}
