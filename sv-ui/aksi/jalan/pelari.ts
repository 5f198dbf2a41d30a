import { tulisLogAksi } from '../log';
import { ALASAN_HENTI, type JalanAksi } from './berjalan';
import { jalankanDaftarLangkah } from './daftar-langkah';
import { type KonteksLangkah, nilaiTemplatItem } from './konteks';
import { lupakanPenutup, tahanPenutup } from './penutup';

export { nilaiTemplatItem } from './konteks';

function catatHasil({ item, reason }: JalanAksi): void {
  const { name, ctx, penutupSaja } = item;
  const bagian = penutupSaja ? [`${name}: langkah penutup`] : [name, ctx.by];
  if (reason) bagian.push(ALASAN_HENTI[reason]);
  tulisLogAksi(bagian.filter(Boolean).join(' · '), !reason);
}

/** Runs an action's main steps, then its closing steps unless a later run will do these. */
export async function jalankanItem(run: JalanAksi): Promise<void> {
  // The start returns before any step runs.
  await null;
  const { item, jeda } = run;
  const { action, ctx, penutupSaja } = item;
  const nilai = nilaiTemplatItem(ctx);
  const konteks: KonteksLangkah = { ...ctx, action: item.name, item, jeda };
  const dibatalkan = () => run.reason === 'batal';

  if (!penutupSaja) await jalankanDaftarLangkah(action.steps, nilai, run.ctrl.signal, konteks);
  if (action.penutup.length && !dibatalkan()) {
    const ditahan = !run.reason && !penutupSaja && (await tahanPenutup(run));
    if (!ditahan && !dibatalkan()) {
      lupakanPenutup(item.actionId);
      run.ctrl = new AbortController();
      run.fase = 'penutup';
      await jalankanDaftarLangkah(action.penutup, nilai, run.ctrl.signal, konteks);
    }
  }
  catatHasil(run);
}
