/*
 * Puts together the one request in which the desktop host takes over existing actions. The steps
 * of all given records are flattened and reduced to the distinct windows and phone packages they
 * reach, plus a flag for phone use, and this scope travels with both fingerprint lists in a single
 * host call. The module keeps no state: it reads the documents and the locally stored mirror
 * layout when asked.
 */
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { ambilHost, type TargetJendela } from '../../host/desktop';
import { simpananLokal } from '../../inti/dasar/simpanan-lokal';
import type { LangkahAksi } from '../../inti/model-aksi/langkah';
import { paketAplikasi } from '../../inti/model-aksi/langkah/aplikasi-hp';
import { targetJendela } from '../../inti/model-aksi/langkah/tombol';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { type CatatanIzin, targetCermin } from './sidik';

// Actions that are older than the approvals are approved once, with the windows and apps that they use.

const LINGKUP_MAKS = 200;

interface LingkupMigrasi {
  jendela: TargetJendela[];
  apps: string[];
  /** The phone is used. */
  hp: boolean;
}

const namaProgram = (exe = ''): string => exe.toLowerCase().replace(/\.exe$/, '');
const namaJendela = (nama: unknown): string =>
  String(nama ?? '')
    .trim()
    .toLowerCase();

/** The titles of the windows that mirror the phone. */
function namaJendelaCermin({ docs }: KeadaanAplikasi): string[] {
  const kontrol = docs.kontrol?.data;
  const { jendela } = keRekam(simpananLokal.get<unknown>('cerminTata', null));
  const nama = [kontrol?.cermin, jendela]
    .flatMap((daftar) => (Array.isArray(daftar) ? daftar : []))
    .map((isi) => keRekam(isi).nama);
  // Blank names go only after trimming, so a title made of spaces is dropped as well.
  return [kontrol?.mirror?.title, ...nama].map(namaJendela).filter(Boolean);
}

function cekJendelaCermin({ title, exe }: TargetJendela, keadaan: KeadaanAplikasi): boolean {
  const program = namaProgram(exe);
  // A program name decides alone when there is one: "Scrcpy.EXE" becomes "scrcpy" and counts,
  // while another program with the mirror's title does not.
  if (program) return program.includes('scrcpy') || program === namaProgram(targetCermin(keadaan).exe);
  const judul = namaJendela(title);
  // Every string contains the empty one, so an empty title is ruled out first. The step's title
  // may be a part of the mirror's name, not the other way round.
  return judul !== '' && namaJendelaCermin(keadaan).some((nama) => nama.includes(judul));
}

/** The packages that the safety settings allow, of the account and of every game. */
function aplikasiPengaman({ docs }: KeadaanAplikasi): string[] {
  const { pengaman, games = {} } = docs.kontrol?.data ?? {};
  const semua = [pengaman, ...Object.values(games).map((game) => game?.pengaman)];
  return semua
    .flatMap((isi) => (Array.isArray(isi?.hpApps) ? isi.hpApps : []))
    .filter((app) => typeof app === 'string');
}

function lingkupMigrasi(langkah: readonly LangkahAksi[], keadaan: KeadaanAplikasi): LingkupMigrasi {
  const jendela = new Map<string, TargetJendela>();
  const apps = new Set<string>();
  let hp = false;
  const tambah = ({ title, exe }: TargetJendela) => jendela.set(JSON.stringify([title, exe]), { title, exe });

  for (const isi of langkah) {
    if (isi.t === 'pc') {
      const target = targetJendela(isi.win);
      if (target.title || target.exe) tambah(target);
      // A PC step aimed at the mirror window works on the phone too, so it sets the flag like a
      // phone step.
      hp ||= cekJendelaCermin(target, keadaan);
    } else if (isi.t === 'hp') {
      hp = true;
      if (isi.k === 'tombol') tambah(targetCermin(keadaan));
      if (isi.k === 'app' || isi.k === 'relog') apps.add(paketAplikasi(isi.app));
    }
  }
  // These come after the packages of the steps because the cap keeps the first entries: with 150
  // from steps and 80 others from settings, 50 of the latter remain.
  for (const app of aplikasiPengaman(keadaan)) apps.add(app);
  apps.delete('');
  return { jendela: [...jendela.values()].slice(0, LINGKUP_MAKS), apps: [...apps].slice(0, LINGKUP_MAKS), hp };
}

/** Asks the host to take over what exists; null when the question failed. */
export async function mintaMigrasi(catatan: readonly CatatanIzin[], keadaan: KeadaanAplikasi): Promise<boolean | null> {
  const langkah = catatan.flatMap(({ daun }) => daun);
  const [sidik, mentah] = [catatan.map((isi) => isi.sidik), catatan.map((isi) => isi.mentah)];
  const jawaban = await ambilHost('izin')
    ?.migrasi(sidik, mentah, lingkupMigrasi(langkah, keadaan))
    .catch(() => null);
  // No host and a rejected call both end as null; an answer whose `ok` is not exactly true is a
  // refusal and gives false.
  return jawaban ? jawaban.ok === true : null;
}
