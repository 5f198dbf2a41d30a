import type { Plugin, Rolldown } from 'vite';

// A page shows one game. What several games use is copied into each of them, so that a game comes in one file, with
// nothing in it that only another needs. What the entry uses too keeps its state for the game: of that there is one.

/** Marks a page's own copy of a module. */
const TANDA = /[?&]halaman=([\w-]+)$/;
const MULAI = /\/mulai(-hud)?\.ts\?/;

export function pisahkanHalaman(): Plugin {
  let akar: string;
  let milikMasuk: Promise<Set<string>> | undefined;

  async function telusuri(konteks: Rolldown.PluginContext, id: string, sudah = new Set<string>()) {
    if (sudah.has(id) || TANDA.test(id)) return sudah;
    sudah.add(id);
    const { importedIds, dynamicallyImportedIds } = await konteks.load({ id, resolveDependencies: true });
    await Promise.all([...importedIds, ...dynamicallyImportedIds].map((satu) => telusuri(konteks, satu, sudah)));
    return sudah;
  }

  return {
    name: 'pisahkan-halaman',
    apply: 'build',
    enforce: 'pre',
    configResolved({ root }) {
      akar = root;
    },
    async resolveId(nama, dari, pilihan) {
      const modul = await this.resolve(nama, dari?.replace(TANDA, ''), { ...pilihan, skipSelf: true });
      if (!modul || modul.external || modul.id.startsWith('\0')) return modul;
      let halaman = TANDA.exec(dari ?? '')?.[1];
      if (halaman) {
        milikMasuk ??= telusuri(this, `${akar}/masuk.ts`);
        if ((await milikMasuk).has(modul.id)) return modul;
      } else if (dari === `${akar}/halaman.ts` && pilihan.kind === 'dynamic-import') {
        halaman = modul.id.slice(akar.length + 1, -'.ts'.length).replaceAll('/', '-');
      }
      return halaman ? { ...modul, id: `${modul.id}${modul.id.includes('?') ? '&' : '?'}halaman=${halaman}` } : modul;
    },
  };
}

/** How the game page's modules are put into files. */
export const POTONGAN_GAME: Rolldown.CodeSplittingOptions = {
  groups: [
    // Not the entry with its table: they name every other file, so they change with each of them.
    { name: 'dasar', minShareCount: 2, test: /^(?!.*(sv-game\/(masuk|halaman)\.ts|\.html|\.css|[?&]halaman=.*)$)/ },
    // All that a page's `mulai` file imports, with what that imports. Not the file itself: it waits for parts that it loads
    // later, and these need this file to be ready.
    {
      name: (id, konteks) =>
        (konteks.getModuleInfo(id)?.importers.some((dari) => MULAI.test(dari)) && TANDA.exec(id)?.[1]) || null,
      debugName: 'halaman',
      test: TANDA,
    },
  ],
};
