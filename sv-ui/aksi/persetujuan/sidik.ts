import { adalahRekam, type Rekam } from '../../../sv-game/shared/bersih/saring';
import { ambilTanggaKoin, type TanggaKoin } from '../../inti/dokumen/tangga-koin';
import { type AksiKustom, bersihkanAksi, RANTAI_PICU_MAKS } from '../../inti/model-aksi';
import { bersihkanLangkah, cekWadah, type LangkahAksi, petakanWadah } from '../../inti/model-aksi/langkah';
import { bagianWadah } from '../../inti/model-aksi/langkah/wadah';
import { jenisPemicu } from '../../inti/model-aksi/pemicu';
import type { KeadaanAplikasi, TitikLayar } from '../../inti/toko/keadaan';
import { ringkasPemicu } from './teks-izin';

export * from './teks-izin';

// Fingerprints of actions with PC and phone steps. The desktop host stores those that the streamer approved, so the
// canonical form below is a stored format: any change to it makes every streamer approve everything again.

const VERSI_SIDIK = 2;

/** JSON with sorted keys and without spaces; members without a value are left out. */
export function jsonKanonik(nilai: unknown): string {
  if (Array.isArray(nilai)) return `[${Array.from(nilai, jsonKanonik).join(',')}]`;
  if (!adalahRekam(nilai)) return JSON.stringify(nilai) ?? 'null';
  const isi = Object.keys(nilai)
    .filter((kunci) => nilai[kunci] !== undefined)
    .sort()
    .map((kunci) => `${JSON.stringify(kunci)}:${jsonKanonik(nilai[kunci])}`);
  return `{${isi.join(',')}}`;
}

const HASH_MAKS = 4000;
const hash = new Map<string, Promise<string>>();

async function hitungHash(teks: string): Promise<string> {
  const isi = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(teks));
  return Array.from(new Uint8Array(isi), (bita) => bita.toString(16).padStart(2, '0')).join('');
}

export function sha256Hex(teks: string): Promise<string> {
  const lama = hash.get(teks);
  if (lama) return lama;
  if (hash.size > HASH_MAKS) hash.clear();
  const hasil = hitungHash(teks);
  hash.set(teks, hasil);
  return hasil;
}

// ---------------------------------------------------------------- what steps refer to

export interface KonteksSidik {
  s: KeadaanAplikasi;
  points: Map<string, TitikLayar>;
  byId: Map<string, AksiKustom>;
  cermin: { title: string; exe: string; id: string };
  /** Copies of triggered actions that count instead of those in `byId`; null for one that was deleted. */
  picu: Record<string, AksiKustom | null> | null;
}

/** The window that shows the phone on this PC. */
export function targetCermin({ docs }: Pick<KeadaanAplikasi, 'docs'>): KonteksSidik['cermin'] {
  const { title, exe, id } = docs.kontrol?.data?.mirror ?? {};
  if (!title && !exe) return { title: '', exe: 'scrcpy', id: '' };
  return { title: String(title ?? ''), exe: String(exe ?? ''), id: String(id ?? '') };
}

/** Of several entries with one id the first counts, as it does when the step runs. */
export const menurutId = <T extends { id: string }>(daftar: T[] | undefined) =>
  new Map((Array.isArray(daftar) ? daftar.toReversed() : []).filter(adalahRekam).map((isi) => [isi.id, isi]));

let terakhir: KonteksSidik | undefined;

export function konteksSidik(s: KeadaanAplikasi): KonteksSidik {
  const { aksi, kontrol, tangga } = s.docs;
  const lama = terakhir?.s.docs;
  if (
    terakhir &&
    lama?.aksi?.data === aksi?.data &&
    lama?.kontrol?.data === kontrol?.data &&
    lama?.tangga?.data === tangga?.data
  ) {
    return terakhir;
  }
  terakhir = {
    s,
    points: menurutId(aksi?.data?.points),
    byId: menurutId(aksi?.data?.actions),
    cermin: targetCermin(s),
    picu: null,
  };
  return terakhir;
}

/** The action that an `alur.picu` step starts, unless the chain is too long or comes back to it. */
function aksiPicu(id: unknown, rantai: string[], { picu, byId }: KonteksSidik): AksiKustom | null {
  if (typeof id !== 'string' || !id || rantai.includes(id) || rantai.length > RANTAI_PICU_MAKS) return null;
  const aksi = picu && Object.hasOwn(picu, id) ? picu[id] : byId.get(id);
  return adalahRekam(aksi) ? aksi : null;
}

// ---------------------------------------------------------------- canonical records

export interface OpsiKanonik {
  /** The step as it runs; otherwise as it is stored. */
  norm?: boolean;
  /** Actions that `alur.picu` steps have led through. */
  rantai: string[];
  /** Leaves out where points lie and which window mirrors the phone. */
  asal?: boolean;
}

const kanonikDaftar = (daftar: unknown, konteks: KonteksSidik, opsi: OpsiKanonik): (Rekam | null)[] =>
  (Array.isArray(daftar) ? daftar : [])
    .filter(adalahRekam)
    .map((isi) => kanonikLangkah(isi as LangkahAksi, konteks, opsi));

function tanpaId(rekam: object): Rekam {
  const { id: _, ...isi } = rekam as Rekam;
  return isi;
}

function kanonikWadah(langkah: LangkahAksi, konteks: KonteksSidik, opsi: OpsiKanonik): Rekam {
  if (!cekWadah(langkah)) return langkah;
  const isi = petakanWadah(langkah, (daftar) => kanonikDaftar(daftar, konteks, opsi) as LangkahAksi[]);
  return isi.k === 'acak' ? { ...isi, cabang: isi.cabang?.map(tanpaId) } : isi;
}

function kanonikLangkah(asli: LangkahAksi, konteks: KonteksSidik, opsi: OpsiKanonik): Rekam | null {
  if (!adalahRekam(asli)) return null;
  const langkah = opsi.norm ? bersihkanLangkah(asli) : asli;
  const isi = tanpaId(kanonikWadah(langkah, konteks, opsi));
  if (cekWadah(langkah)) return isi;

  if (langkah.t === 'alur' && langkah.k === 'picu') {
    const aksi = aksiPicu(langkah.aksi, opsi.rantai, konteks);
    const steps = aksi && (opsi.norm ? bersihkanAksi(aksi).steps : aksi.steps);
    const rantai = [...opsi.rantai, langkah.aksi ?? ''];
    return { ...isi, isi: aksi && kanonikDaftar(steps, konteks, { ...opsi, rantai }) };
  }
  for (const medan of ['point', 'dari', 'ke']) {
    const id = isi[medan];
    if (typeof id !== 'string' || !id) continue;
    const titik = konteks.points.get(id);
    isi[medan] = opsi.asal ? '*' : titik ? [Number(titik.x), Number(titik.y)] : null;
  }
  if (!opsi.asal && langkah.t === 'hp' && langkah.k === 'tombol') isi.cermin = konteks.cermin;
  return isi;
}

const gameAksi = ({ scope }: AksiKustom): string => (scope && scope !== 'global' ? scope : '');

/** The coin range that starts a tier's action: when the streamer moves the range, the action has changed. */
function sidikTangga(asli: AksiKustom, tingkat: string, tangga: TanggaKoin, { s }: KonteksSidik): unknown {
  const lama = asli.tangga
    ? undefined
    : asli.triggers?.find?.((isi) => adalahRekam(isi) && jenisPemicu(isi) === 'tingkat');
  const ke = lama ? Math.max(0, Math.round(Number((lama as { min?: number }).min)) || 0) : -1;
  if (!tingkat && ke < 0) return '';
  const rentang = (isi: TanggaKoin) => {
    const i = ke >= 0 ? ke : isi.findIndex(({ id }) => id === tingkat);
    if (isi[i]) return { min: isi[i].min, sampai: isi[i + 1]?.min ?? null };
    return ke >= 0 ? { ke, min: null } : { id: tingkat, min: null };
  };
  if (gameAksi(asli)) return rentang(tangga);
  const games = Object.keys(s.docs.tangga?.data?.games ?? {}).sort();
  return { semua: rentang(tangga), games: games.map((game) => [game, rentang(ambilTanggaKoin(s, game))]) };
}

/** All of an action that decides what it does and when; its name is not part of that. */
export function kanonikAksi(asli: AksiKustom, konteks: KonteksSidik, norm: boolean): Rekam {
  const tangga = ambilTanggaKoin(konteks.s, gameAksi(asli));
  const aksi = norm ? bersihkanAksi(asli, tangga) : asli;
  const { id, on, scope, triggers, jalan, cooldown, peluang, lindung, steps, penutup } = aksi;
  const opsi = { norm, rantai: [id] };
  return {
    v: VERSI_SIDIK,
    mentah: !norm,
    id,
    on: norm ? Boolean(on) : on,
    scope: scope || 'global',
    triggers: (Array.isArray(triggers) ? triggers : []).filter(adalahRekam).map(tanpaId),
    tangga: sidikTangga(asli, aksi.tangga ?? '', tangga, konteks),
    jalan,
    cooldown: norm ? Math.max(0, Number(cooldown) || 0) : cooldown,
    peluang,
    lindung: norm ? Boolean(lindung) : lindung,
    steps: kanonikDaftar(steps, konteks, opsi),
    penutup: kanonikDaftar(penutup, konteks, opsi),
  };
}

// ---------------------------------------------------------------- PC and phone steps

/** One PC or phone step of an action. */
export interface DaunPerangkat {
  langkah: LangkahAksi;
  /** Its id where it was stored with one, else "". */
  asal: string;
}

const DALAM_MAKS = 40;

/** Cleaning gives steps without an id a new one each time; only stored ids tell where a step comes from. */
function kumpulkanId(nilai: unknown, id: Set<string>, dalam = 0): void {
  if (typeof nilai !== 'object' || nilai === null || dalam > DALAM_MAKS) return;
  if (adalahRekam(nilai) && typeof nilai.id === 'string' && typeof nilai.t === 'string') id.add(nilai.id);
  for (const isi of Object.values(nilai)) kumpulkanId(isi, id, dalam + 1);
}

/** The PC and phone steps that an action may run, also those of the actions that it triggers. */
function daunPerangkat(asli: AksiKustom, konteks: KonteksSidik): DaunPerangkat[] {
  const idTersimpan = new Set<string>();
  const daun: DaunPerangkat[] = [];
  const catatId = ({ steps, penutup }: AksiKustom) => kumpulkanId([steps, penutup], idTersimpan);

  function telusuri(daftar: LangkahAksi[], rantai: string[]): void {
    for (const isi of daftar) {
      if (!adalahRekam(isi)) continue;
      const langkah = bersihkanLangkah(isi);
      for (const bagian of bagianWadah(langkah)) telusuri(bagian.langkah, rantai);
      if (langkah.t === 'alur' && langkah.k === 'picu') {
        const aksi = aksiPicu(langkah.aksi, rantai, konteks);
        if (!aksi) continue;
        catatId(aksi);
        telusuri(bersihkanAksi(aksi).steps, [...rantai, langkah.aksi ?? '']);
      }
      if (langkah.t !== 'pc' && langkah.t !== 'hp') continue;
      daun.push({ langkah, asal: langkah.id && idTersimpan.has(langkah.id) ? langkah.id : '' });
    }
  }

  const { steps, penutup } = bersihkanAksi(asli, ambilTanggaKoin(konteks.s, gameAksi(asli)));
  catatId(asli);
  telusuri(steps, [asli.id]);
  telusuri(penutup, [asli.id]);
  return daun;
}

/** What a step does right now: changes when a point moves or another window mirrors the phone. */
export const teksIsiLangkah = (langkah: LangkahAksi, konteks: KonteksSidik): string =>
  jsonKanonik({ v: VERSI_SIDIK, isi: kanonikLangkah(langkah, konteks, { norm: true, rantai: [] }) });

/** What a step does wherever its points lie, tied to the step that it came from; the zero form to none. */
const teksAsalLangkah = ({ langkah, asal }: DaunPerangkat, konteks: KonteksSidik, nol = false): string =>
  jsonKanonik({
    v: VERSI_SIDIK,
    asal: nol ? '' : asal,
    isi: kanonikLangkah(langkah, konteks, { norm: true, rantai: [], asal: true }),
  });

export interface KunciDaun {
  isi: string;
  asal: string;
  nol: string;
}

/** What identifies one action with PC or phone steps. */
export interface CatatanIzin {
  id: string;
  from: string;
  sidik: string;
  mentah: string;
  isi: string[];
  isiA: string[];
  isiN: string[];
  kunci: KunciDaun[];
  daun: LangkahAksi[];
  aksi: string;
  on: boolean;
  pemicu: string;
}

/** Null for an action without PC and phone steps. */
export async function buatCatatanIzin(aksi: AksiKustom, konteks: KonteksSidik): Promise<CatatanIzin | null> {
  const daun = adalahRekam(aksi) ? daunPerangkat(aksi, konteks) : [];
  if (!daun.length) return null;
  const hashDaun = async (isi: DaunPerangkat): Promise<KunciDaun> => {
    const [hashIsi, asal, nol] = await Promise.all([
      sha256Hex(teksIsiLangkah(isi.langkah, konteks)),
      sha256Hex(teksAsalLangkah(isi, konteks)),
      sha256Hex(teksAsalLangkah(isi, konteks, true)),
    ]);
    return { isi: hashIsi, asal, nol };
  };
  const [sidik, mentah, kunci] = await Promise.all([
    sha256Hex(jsonKanonik(kanonikAksi(aksi, konteks, true))),
    sha256Hex(jsonKanonik(kanonikAksi(aksi, konteks, false))),
    Promise.all(daun.map(hashDaun)),
  ]);
  const beda = (pilih: (isi: KunciDaun) => string) => [...new Set(kunci.map(pilih))];
  return {
    id: aksi.id,
    from: String(aksi.from ?? ''),
    sidik,
    mentah,
    isi: beda(({ isi }) => isi),
    isiA: beda(({ asal }) => asal),
    isiN: beda(({ nol }) => nol),
    kunci,
    daun: daun.map(({ langkah }) => langkah),
    aksi: aksi.name || 'Aksi',
    on: Boolean(aksi.on),
    pemicu: ringkasPemicu(aksi),
  };
}
