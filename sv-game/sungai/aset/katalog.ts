/**
 * Lists the art assets under stable ids, each with its kind, file path, search tags and source.
 * The helper `entri` builds the entries from a few strings and marks them as own work, so the
 * table stays one call per asset. Other code finds a file by id, fills in the map name where the
 * path has a `{peta}` mark, and reads the source to decide who must be credited. An id is
 * therefore a key that slots refer to: renaming it means renaming it there as well.
 */
export interface SumberAset {
  karya: string;
  /**
   * Empty for own work. Credits of other licences leave the name out when it is empty, but the CC
   * BY line prints it as it is.
   */
  pembuat: string;
  /**
   * Compared as text by `daftarKredit`: it looks for the prefix "CC BY" and for exactly "CC0", and
   * puts any other licence of a foreign work in the remaining list. "CC BY 4.0" is thus a CC BY
   * credit, while "cc0" would not count as CC0.
   */
  lisensi: string;
  /**
   * Kept for reference; the credit lines do not print it.
   */
  url: string;
}

/**
 * The id is not a field, since it is the key of the table. Code that needs both must carry the id
 * along, as `daftarSumberAset` does.
 */
export interface EntriPustaka {
  /**
   * In this table only the 'tekstur' entries have the `{peta}` mark in their path; the other kinds
   * name one finished file.
   */
  jenis: 'hdr' | 'tekstur' | 'model' | 'karakter' | 'animasi' | 'splash';
  /** Below the game page's folder. In a texture set `{peta}` stands for the name of one map. */
  berkas: string;
  /**
   * Single words in lower case. `entri` splits its string at single spaces, so a double space
   * would add an empty tag.
   */
  tag: readonly string[];
  sumber: SumberAset;
  /**
   * The key is absent, not undefined, when there is no remark.
   */
  ket?: string;
}

/**
 * The credit list leaves out works whose licence equals this text, so compare with the constant
 * and do not type the words again. A different spelling would make our own art show up as the work
 * of others.
 */
export const BUATAN_SENDIRI = 'buatan sendiri';

/** No game loads these, so the asset build makes no file for them. */
const BELUM_DIBUAT = 'belum ada berkasnya';

/**
 * Fills in what the entries share: no maker, no address and the licence for own work. The tag
 * string 'kapal kargo' becomes ['kapal', 'kargo']. Spreading `ket && { ket }` adds nothing when
 * the remark is missing or empty. A work by someone else cannot be entered through this helper, as
 * it has no parameter for the maker or licence; write out such an entry in full, or its credit
 * will be missing.
 */
const entri = (
  jenis: EntriPustaka['jenis'],
  berkas: string,
  karya: string,
  tag: string,
  ket?: string,
): EntriPustaka => ({
  jenis,
  berkas,
  tag: tag.split(' '),
  sumber: { karya, pembuat: '', lisensi: BUATAN_SENDIRI, url: '' },
  ...(ket && { ket }),
});

/** The art of the river games. All of it is made by `alat/model`. */
export const PUSTAKA_ASET: Readonly<Record<string, EntriPustaka>> = {
  'langit-kloofendal': entri('hdr', 'pustaka/hdr/kloofendal-48d.hdr', 'Langit siang cerah', 'langit siang cerah awan'),
  'langit-kloppenheim': entri('hdr', 'pustaka/hdr/kloppenheim-06.hdr', 'Langit sore keemasan', 'langit sore emas'),
  'langit-hutan': entri('hdr', 'bendungan/hdr/hutan.hdr', 'Langit hutan mendung', 'langit hutan mendung'),
  'papan-kayu-tua': entri(
    'tekstur',
    'pustaka/tekstur/papan-kayu-tua-{peta}.jpg',
    'Papan kayu tua',
    'kayu papan tua perahu lambung pbr',
  ),
  'tanah-hutan': entri('tekstur', 'pustaka/tekstur/tanah-hutan-{peta}.jpg', 'Tanah hutan', 'tanah hutan lumut pbr'),
  'kulit-kayu': entri('tekstur', 'pustaka/tekstur/kulit-kayu-{peta}.jpg', 'Kulit kayu', 'kulit kayu batang pbr'),
  'kapal-kargo': entri('model', 'pustaka/model/kapal-kargo.glb', 'Kapal kargo', 'kapal kargo'),
  'kapal-ikan': entri('model', 'bendungan/model/kapal-ikan.glb', 'Kapal ikan', 'kapal ikan'),
  heli: entri('model', 'bendungan/model/heli.glb', 'Helikopter', 'heli terbang'),
  'truk-pompa': entri('model', 'bendungan/model/truk-pompa.glb', 'Truk pompa', 'truk pompa'),
  pesut: entri('model', 'pacu/model/pesut.glb', 'Pesut', 'pesut', BELUM_DIBUAT),
  'karakter-pria': entri('karakter', 'pustaka/karakter/pria.glb', 'Karakter pria', 'karakter pria'),
  'karakter-wanita': entri('karakter', 'pustaka/karakter/wanita.glb', 'Karakter wanita', 'karakter wanita'),
  'karakter-penari': entri('karakter', 'pustaka/karakter/penari.glb', 'Karakter penari', 'karakter penari'),
  'karakter-pendayung': entri('karakter', 'pustaka/karakter/pendayung.glb', 'Karakter pendayung', 'karakter pendayung'),
  'animasi-dasar': entri('animasi', 'pustaka/karakter/animasi.glb', 'Animasi dasar', 'animasi dasar'),
  'karakter-penonton-pria': entri(
    'karakter',
    'pustaka/karakter/penonton-pria.glb',
    'Karakter penonton pria',
    'karakter penonton pria',
  ),
  'karakter-penonton-wanita': entri(
    'karakter',
    'pustaka/karakter/penonton-wanita.glb',
    'Karakter penonton wanita',
    'karakter penonton wanita',
  ),
  'gapura-melayu': entri('model', 'pustaka/properti/gapura.glb', 'Gapura melayu', 'gapura melayu'),
  'umbul-umbul': entri('model', 'pustaka/properti/umbul.glb', 'Umbul-umbul', 'umbul bendera'),
  'wau-bulan': entri('model', 'pustaka/properti/wau.glb', 'Wau bulan', 'wau bulan', BELUM_DIBUAT),
  'meriam-bambu': entri('model', 'pustaka/properti/meriam.glb', 'Meriam bambu', 'meriam bambu', BELUM_DIBUAT),
  'gendang-melayu': entri('model', 'pustaka/properti/gendang.glb', 'Gendang melayu', 'gendang melayu', BELUM_DIBUAT),
  'perahu-jalur': entri('model', 'pustaka/perahu/jalur.glb', 'Perahu jalur', 'perahu jalur'),
  gajah: entri('model', 'pacu/model/gajah.glb', 'Gajah', 'gajah satwa'),
  'naga-cina': entri('model', 'pacu/model/naga.glb', 'Naga sungai', 'naga satwa'),
  'buaya-karet': entri('model', 'pacu/model/buaya.glb', 'Buaya karet', 'buaya karet'),
  bebek: entri('model', 'bendungan/model/bebek.glb', 'Bebek karet', 'bebek mainan'),
  berang: entri('model', 'bendungan/model/berang.glb', 'Berang-berang', 'berang satwa'),
  kelapa: entri('model', 'pacu/model/kelapa.glb', 'Pohon kelapa', 'kelapa pohon'),
  pisang: entri('model', 'pacu/model/pisang.glb', 'Pohon pisang', 'pisang pohon'),
  'tanaman-tropis': entri('model', 'pacu/model/tropis.glb', 'Tanaman tropis', 'tanaman tropis'),
  'pohon-pulau': entri('model', 'pacu/model/pohon.glb', 'Pohon pulau', 'pohon pulau'),
  'semak-a': entri('model', 'pacu/model/semak-a.glb', 'Semak berbunga', 'semak bunga'),
  'semak-b': entri('model', 'pacu/model/semak-b.glb', 'Semak gelagah', 'semak gelagah'),
  pakis: entri('model', 'pacu/model/pakis.glb', 'Pakis', 'pakis'),
  'ranting-kering': entri('model', 'pacu/model/ranting.glb', 'Ranting kering', 'ranting kering', BELUM_DIBUAT),
  'pinus-norway': entri('model', 'bendungan/model/pinus-norway.glb', 'Pinus norway', 'pinus norway'),
  'pinus-spruce': entri('model', 'bendungan/model/pinus-spruce.glb', 'Pinus spruce', 'pinus spruce'),
  'pinus-scots': entri('model', 'bendungan/model/pinus-scots.glb', 'Pinus scots', 'pinus scots'),
  'jamur-rumah': entri('model', 'bendungan/model/jamur-toadstool.glb', 'Rumah jamur', 'jamur rumah'),
  'batu-lumut': entri('model', 'bendungan/model/batu/rock_moss_set_01.gltf', 'Batu lumut', 'batu lumut'),
  'splash-gajah-3d': entri('splash', 'pacu/splash/gajah.webp', 'Splash gajah', 'splash gajah'),
  'splash-buaya-3d': entri('splash', 'pacu/splash/buayaGigit.webp', 'Splash buaya', 'splash buaya'),
  'splash-bono-3d': entri('splash', 'pacu/splash/bono.webp', 'Splash bono', 'splash bono'),
  'splash-naga-3d': entri('splash', 'pacu/splash/nagaHadang.webp', 'Splash naga', 'splash naga'),
  'rumah-panggung': entri('model', 'pacu/model/rumah.glb', 'Rumah panggung', 'rumah panggung'),
};
