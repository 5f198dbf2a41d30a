// Made by alat/gambar/ikon/buat.ts from the tables beside it.

export const IKON_PC: Readonly<Record<string, string>> = {
  adegan:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M4 11h16v8a2 2 0 0 1 -2 2h-12a2 2 0 0 1 -2 -2z"/></g><path d="M4 11h16v8a2 2 0 0 1 -2 2h-12a2 2 0 0 1 -2 -2z"/><path d="M4 11l-.7 -2.6a2 2 0 0 1 1.4 -2.4l11.6 -3.1a2 2 0 0 1 2.4 1.4l.6 2.2z"/><path d="M8.2 5.1l2.6 3.9"/><path d="M13 3.8l2.6 3.9"/>',
  aksi: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M13 3l0 7l6 0l-8 11l0 -7l-6 0l8 -11"/></g><path d="M13 3l0 7l6 0l-8 11l0 -7l-6 0l8 -11"/>',
  antrean:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 5a2 2 0 0 1 2 -2h14a2 2 0 0 1 2 2v4a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2z"/></g><path d="M3 5a2 2 0 0 1 2 -2h14a2 2 0 0 1 2 2v4a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2z"/><path d="M10.5 5.5v3l2.6 -1.5z"/><path d="M4 16h16"/><path d="M4 20.5h10"/>',
  atur: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M4 10a2 2 0 1 0 4 0a2 2 0 0 0 -4 0"/></g><path d="M4 10a2 2 0 1 0 4 0a2 2 0 0 0 -4 0"/><path d="M6 4v4"/><path d="M6 12v8"/><path d="M10 16a2 2 0 1 0 4 0a2 2 0 0 0 -4 0"/><path d="M12 4v10"/><path d="M12 18v2"/><path d="M16 7a2 2 0 1 0 4 0a2 2 0 0 0 -4 0"/><path d="M18 4v1"/><path d="M18 9v11"/>',
  audit:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M9 5a2 2 0 0 1 2 -2h2a2 2 0 0 1 2 2a2 2 0 0 1 -2 2h-2a2 2 0 0 1 -2 -2"/></g><path d="M9 5h-2a2 2 0 0 0 -2 2v12a2 2 0 0 0 2 2h10a2 2 0 0 0 2 -2v-12a2 2 0 0 0 -2 -2h-2"/><path d="M9 5a2 2 0 0 1 2 -2h2a2 2 0 0 1 2 2a2 2 0 0 1 -2 2h-2a2 2 0 0 1 -2 -2"/><path d="M9 14l2 2l4 -4"/>',
  bagikan:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M8 9h-1a2 2 0 0 0 -2 2v8a2 2 0 0 0 2 2h10a2 2 0 0 0 2 -2v-8a2 2 0 0 0 -2 -2h-1"/></g><path d="M8 9h-1a2 2 0 0 0 -2 2v8a2 2 0 0 0 2 2h10a2 2 0 0 0 2 -2v-8a2 2 0 0 0 -2 -2h-1"/><path d="M12 14v-11"/><path d="M9 6l3 -3l3 3"/>',
  'bagikan-live': '<path d="M15 14l4 -4l-4 -4"/><path d="M19 10h-11a4 4 0 1 0 0 8h1"/>',
  balap:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M4 13.7v-2.7h5l2 -2h3l1.5 3l5.5 1.5v3h-12z"/></g><path d="M4 16a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0 -5 0"/><path d="M15.5 16a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0 -5 0"/><path d="M9 16.5h6.5"/><path d="M4 13.7v-2.7h5l2 -2h3l1.5 3l5.5 1.5v3h-.5"/><path d="M2.5 8h3.5v3"/>',
  bantuan:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 12a9 9 0 1 0 18 0a9 9 0 0 0 -18 0"/></g><path d="M3 12a9 9 0 1 0 18 0a9 9 0 0 0 -18 0"/><path d="M12 16v.01"/><path d="M12 13a2 2 0 0 0 .914 -3.782a1.98 1.98 0 0 0 -2.414 .483"/>',
  bawah: '<path d="M6 9l6 6l6 -6"/>',
  bendera:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M5 5a5 5 0 0 1 7 0a5 5 0 0 0 7 0v9a5 5 0 0 1 -7 0a5 5 0 0 0 -7 0v-9"/></g><path d="M5 5a5 5 0 0 1 7 0a5 5 0 0 0 7 0v9a5 5 0 0 1 -7 0a5 5 0 0 0 -7 0v-9"/><path d="M5 21v-7"/>',
  bendungan:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 12h18v7a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2z"/></g><path d="M3 12h18v7a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2z"/><path d="M3 4.5c1.5 -1.3 3 -1.3 4.5 0s3 1.3 4.5 0s3 -1.3 4.5 0s3 1.3 4.5 0"/><path d="M3 8.3c1.5 -1.3 3 -1.3 4.5 0s3 1.3 4.5 0s3 -1.3 4.5 0s3 1.3 4.5 0"/><path d="M13 12l-2.5 3l3 2l-2 4"/>',
  'bendungan-kecil':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 11h18v10h-18z"/></g><path d="M3 11h18v10h-18z"/><path d="M3 6c3 -2.5 6 -2.5 9 0s6 2.5 9 0"/><path d="M13 11l-2.5 4l3 2.5l-1.5 3.5"/>',
  benteng:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M7 21v-8h-1.5v-4h3v1.5h2v-1.5h3v1.5h2v-1.5h3v4h-1.5v8z"/></g><path d="M7 21v-8h-1.5v-4h3v1.5h2v-1.5h3v1.5h2v-1.5h3v4h-1.5v8z"/><path d="M10.5 21v-3a1.5 1.5 0 0 1 3 0v3"/><path d="M12 9v-6l5 1.8l-5 1.8"/>',
  'benteng-kecil':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M6 21v-11h3v2h6v-2h3v11z"/></g><path d="M6 21v-11h3v2h6v-2h3v11z"/><path d="M12 12v-9l5 2.2l-5 2.2"/>',
  beranda:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M5 12l-2 0l9 -9l9 9l-2 0"/></g><path d="M5 12l-2 0l9 -9l9 9l-2 0"/><path d="M5 12v7a2 2 0 0 0 2 2h10a2 2 0 0 0 2 -2v-7"/><path d="M10 12h4v4h-4l0 -4"/>',
  beruntun:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M12 10.941c2.333 -3.308 .167 -7.823 -1 -8.941c0 3.395 -2.235 5.299 -3.667 6.706c-1.43 1.408 -2.333 3.294 -2.333 5.588c0 3.704 3.134 6.706 7 6.706c3.866 0 7 -3.002 7 -6.706c0 -1.712 -1.232 -4.403 -2.333 -5.588c-2.084 3.353 -3.257 3.353 -4.667 2.235"/></g><path d="M12 10.941c2.333 -3.308 .167 -7.823 -1 -8.941c0 3.395 -2.235 5.299 -3.667 6.706c-1.43 1.408 -2.333 3.294 -2.333 5.588c0 3.704 3.134 6.706 7 6.706c3.866 0 7 -3.002 7 -6.706c0 -1.712 -1.232 -4.403 -2.333 -5.588c-2.084 3.353 -3.257 3.353 -4.667 2.235"/>',
  bintang:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M12 17.75l-6.172 3.245l1.179 -6.873l-5 -4.867l6.9 -1l3.086 -6.253l3.086 6.253l6.9 1l-5 4.867l1.179 6.873l-6.158 -3.245"/></g><path d="M12 17.75l-6.172 3.245l1.179 -6.873l-5 -4.867l6.9 -1l3.086 -6.253l3.086 6.253l6.9 1l-5 4.867l1.179 6.873l-6.158 -3.245"/>',
  blokir: '<path d="M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0"/><path d="M5.7 5.7l12.6 12.6"/>',
  bulan:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M12 3c.132 0 .263 0 .393 0a7.5 7.5 0 0 0 7.92 12.446a9 9 0 1 1 -8.313 -12.454l0 .008"/></g><path d="M12 3c.132 0 .263 0 .393 0a7.5 7.5 0 0 0 7.92 12.446a9 9 0 1 1 -8.313 -12.454l0 .008"/>',
  cari: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3.5 10.5a6.5 6.5 0 1 0 13 0a6.5 6.5 0 1 0 -13 0"/></g><path d="M3.5 10.5a6.5 6.5 0 1 0 13 0a6.5 6.5 0 1 0 -13 0"/><path d="M15.2 15.2l5.3 5.3"/>',
  cek: '<path d="M5 12l5 5l10 -10"/>',
  cermin:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M13 9a1 1 0 0 1 1 -1h6a1 1 0 0 1 1 1v10a1 1 0 0 1 -1 1h-6a1 1 0 0 1 -1 -1v-10"/></g><path d="M13 9a1 1 0 0 1 1 -1h6a1 1 0 0 1 1 1v10a1 1 0 0 1 -1 1h-6a1 1 0 0 1 -1 -1v-10"/><path d="M18 8v-3a1 1 0 0 0 -1 -1h-13a1 1 0 0 0 -1 1v12a1 1 0 0 0 1 1h9"/><path d="M16 9h2"/>',
  dokumen:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M17 21h-10a2 2 0 0 1 -2 -2v-14a2 2 0 0 1 2 -2h7l5 5v11a2 2 0 0 1 -2 2"/></g><path d="M14 3v4a1 1 0 0 0 1 1h4"/><path d="M17 21h-10a2 2 0 0 1 -2 -2v-14a2 2 0 0 1 2 -2h7l5 5v11a2 2 0 0 1 -2 2"/><path d="M9 17h6"/><path d="M9 13h6"/>',
  dompet:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M17 8v-3a1 1 0 0 0 -1 -1h-10a2 2 0 0 0 0 4h12a1 1 0 0 1 1 1v3m0 4v3a1 1 0 0 1 -1 1h-12a2 2 0 0 1 -2 -2v-12"/></g><path d="M17 8v-3a1 1 0 0 0 -1 -1h-10a2 2 0 0 0 0 4h12a1 1 0 0 1 1 1v3m0 4v3a1 1 0 0 1 -1 1h-12a2 2 0 0 1 -2 -2v-12"/><path d="M20 12v4h-4a2 2 0 0 1 0 -4h4"/>',
  donasi:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M19.5 12.572l-7.5 7.428l-7.5 -7.428a5 5 0 1 1 7.5 -6.566a5 5 0 1 1 7.5 6.572"/></g><path d="M19.5 12.572l-7.5 7.428l-7.5 -7.428a5 5 0 1 1 7.5 -6.566a5 5 0 1 1 7.5 6.572"/><path d="M12 6l-3.293 3.293a1 1 0 0 0 0 1.414l.543 .543c.69 .69 1.81 .69 2.5 0l1 -1a3.182 3.182 0 0 1 4.5 0l2.25 2.25"/><path d="M12.5 15.5l2 2"/><path d="M15 13l2 2"/>',
  finis:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M5 4h5v5h-5zM15 4h5v5h-5zM10 9h5v5h-5z"/></g><path d="M5 21v-17"/><path d="M5 4h15v10h-15"/><path d="M10 4v10"/><path d="M15 4v10"/><path d="M5 9h15"/>',
  gabung:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M5 7a4 4 0 1 0 8 0a4 4 0 0 0 -8 0"/></g><path d="M5 7a4 4 0 1 0 8 0a4 4 0 0 0 -8 0"/><path d="M3 21v-2a4 4 0 0 1 4 -4h4c.7 0 1.3 .2 1.9 .5"/><path d="M21 18h-6"/><path d="M18 15l-3 3l3 3"/>',
  galat:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0"/></g><path d="M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0"/><path d="M12 9v4"/><path d="M12 16v.01"/>',
  gift: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 9a1 1 0 0 1 1 -1h16a1 1 0 0 1 1 1v2a1 1 0 0 1 -1 1h-1v7a2 2 0 0 1 -2 2h-10a2 2 0 0 1 -2 -2v-7h-1a1 1 0 0 1 -1 -1z"/></g><path d="M3 9a1 1 0 0 1 1 -1h16a1 1 0 0 1 1 1v2a1 1 0 0 1 -1 1h-16a1 1 0 0 1 -1 -1l0 -2"/><path d="M12 8l0 13"/><path d="M19 12v7a2 2 0 0 1 -2 2h-10a2 2 0 0 1 -2 -2v-7"/><path d="M7.5 8a2.5 2.5 0 0 1 0 -5a4.8 8 0 0 1 4.5 5a4.8 8 0 0 1 4.5 -5a2.5 2.5 0 0 1 0 5"/>',
  'gift-kecil':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M4 9h16v12h-16z"/></g><path d="M4 9h16v12h-16z"/><path d="M12 9v12"/><path d="M12 9c-5 0 -6 -6 -3 -6c2 0 3 3 3 6c0 -3 1 -6 3 -6c3 0 2 6 -3 6"/>',
  grafik:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M4 21v-3l5 -5l4 4l7 -7v11z"/></g><path d="M3 3v18h18"/><path d="M20 18v3"/><path d="M16 16v5"/><path d="M12 13v8"/><path d="M8 16v5"/><path d="M3 11c6 0 5 -5 9 -5s3 5 9 5"/>',
  hapus:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M5 7h14l-1 12a2 2 0 0 1 -2 2h-8a2 2 0 0 1 -2 -2z"/></g><path d="M4 7h16"/><path d="M5 7l1 12a2 2 0 0 0 2 2h8a2 2 0 0 0 2 -2l1 -12"/><path d="M9 7v-3a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v3"/><path d="M10 12l4 4m0 -4l-4 4"/>',
  'hapus-kecil':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M6 7l1 14h10l1 -14"/></g><path d="M6 7l1 14h10l1 -14"/><path d="M3 7h18"/><path d="M9 3h6"/>',
  henti:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M17 7.5a1.5 1.5 0 0 1 3 0v8.5a6 6 0 0 1 -6 6h-2h.208a6 6 0 0 1 -5.012 -2.7a69.74 69.74 0 0 1 -.196 -.3c-.312 -.479 -1.407 -2.388 -3.286 -5.728a1.5 1.5 0 0 1 .536 -2.022a1.867 1.867 0 0 1 2.28 .28l1.47 1.47"/></g><path d="M8 13v-7.5a1.5 1.5 0 0 1 3 0v6.5"/><path d="M11 5.5v-2a1.5 1.5 0 1 1 3 0v8.5"/><path d="M14 5.5a1.5 1.5 0 0 1 3 0v6.5"/><path d="M17 7.5a1.5 1.5 0 0 1 3 0v8.5a6 6 0 0 1 -6 6h-2h.208a6 6 0 0 1 -5.012 -2.7a69.74 69.74 0 0 1 -.196 -.3c-.312 -.479 -1.407 -2.388 -3.286 -5.728a1.5 1.5 0 0 1 .536 -2.022a1.867 1.867 0 0 1 2.28 .28l1.47 1.47"/>',
  hp: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 5a2 2 0 0 1 2 -2h8a2 2 0 0 1 2 2v14a2 2 0 0 1 -2 2h-8a2 2 0 0 1 -2 -2l0 -14"/></g><path d="M3 5a2 2 0 0 1 2 -2h8a2 2 0 0 1 2 2v14a2 2 0 0 1 -2 2h-8a2 2 0 0 1 -2 -2l0 -14"/><path d="M8 4l2 0"/><path d="M9 17l0 .01"/><path d="M21 6l-2 3l2 3l-2 3l2 3"/>',
  'hubungi-chat':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M18 4a3 3 0 0 1 3 3v8a3 3 0 0 1 -3 3h-5l-5 3v-3h-2a3 3 0 0 1 -3 -3v-8a3 3 0 0 1 3 -3h12"/></g><path d="M18 4a3 3 0 0 1 3 3v8a3 3 0 0 1 -3 3h-5l-5 3v-3h-2a3 3 0 0 1 -3 -3v-8a3 3 0 0 1 3 -3h12"/><path d="M9.5 9h.01"/><path d="M14.5 9h.01"/><path d="M9.5 13a3.5 3.5 0 0 0 5 0"/>',
  ikuti:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M8 7a4 4 0 1 0 8 0a4 4 0 0 0 -8 0"/></g><path d="M8 7a4 4 0 1 0 8 0a4 4 0 0 0 -8 0"/><path d="M6 21v-2a4 4 0 0 1 4 -4h.5"/><path d="M18 22l3.35 -3.284a2.143 2.143 0 0 0 .005 -3.071a2.242 2.242 0 0 0 -3.129 -.006l-.224 .22l-.223 -.22a2.242 2.242 0 0 0 -3.128 -.006a2.143 2.143 0 0 0 -.006 3.071l3.355 3.296"/>',
  info: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M12 3c7.2 0 9 1.8 9 9s-1.8 9 -9 9s-9 -1.8 -9 -9s1.8 -9 9 -9z"/></g><path d="M12 9h.01"/><path d="M11 12h1v4h1"/><path d="M12 3c7.2 0 9 1.8 9 9c0 7.2 -1.8 9 -9 9c-7.2 0 -9 -1.8 -9 -9c0 -7.2 1.8 -9 9 -9"/>',
  jam: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0"/></g><path d="M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0"/><path d="M12 12l3 2"/><path d="M12 7v5"/>',
  jendela:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 7a2 2 0 0 1 2 -2h14a2 2 0 0 1 2 2v10a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2v-10"/></g><path d="M3 7a2 2 0 0 1 2 -2h14a2 2 0 0 1 2 2v10a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2v-10"/><path d="M6 8h.01"/><path d="M9 8h.01"/>',
  kalender:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M4 7a2 2 0 0 1 2 -2h12a2 2 0 0 1 2 2v12a2 2 0 0 1 -2 2h-12a2 2 0 0 1 -2 -2l0 -12"/></g><path d="M4 7a2 2 0 0 1 2 -2h12a2 2 0 0 1 2 2v12a2 2 0 0 1 -2 2h-12a2 2 0 0 1 -2 -2l0 -12"/><path d="M16 3l0 4"/><path d="M8 3l0 4"/><path d="M4 11l16 0"/><path d="M8 15h2v2h-2l0 -2"/>',
  kanan: '<path d="M9 6l6 6l-6 6"/>',
  kartu:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 7a3 3 0 0 1 3 -3h12a3 3 0 0 1 3 3v10a3 3 0 0 1 -3 3h-12a3 3 0 0 1 -3 -3l0 -10"/></g><path d="M3 7a3 3 0 0 1 3 -3h12a3 3 0 0 1 3 3v10a3 3 0 0 1 -3 3h-12a3 3 0 0 1 -3 -3l0 -10"/><path d="M7 10a2 2 0 1 0 4 0a2 2 0 1 0 -4 0"/><path d="M15 8l2 0"/><path d="M15 12l2 0"/><path d="M7 16l10 0"/>',
  keluar:
    '<path d="M13 12v.01"/><path d="M3 21h18"/><path d="M5 21v-16a2 2 0 0 1 2 -2h7.5m2.5 10.5v7.5"/><path d="M14 7h7m-3 -3l3 3l-3 3"/>',
  kilau:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 14a21 21 0 0 0 1.652 -.532c2.542 -.953 3.853 -2.238 4.816 -4.806a20 20 0 0 0 .532 -1.662a20 20 0 0 0 .532 1.662c.963 2.567 2.275 3.853 4.816 4.806q .75 .28 1.652 .532a21 21 0 0 0 -1.652 .532c-2.542 .953 -3.854 2.238 -4.816 4.806a20 20 0 0 0 -.532 1.662a20 20 0 0 0 -.532 -1.662c-.963 -2.568 -2.275 -3.853 -4.816 -4.806a21 21 0 0 0 -1.652 -.532"/></g><path d="M14 6a9.3 9.3 0 0 0 1.516 -.546c.911 -.438 1.494 -1.015 1.937 -1.932c.207 -.428 .382 -.928 .547 -1.522c.165 .595 .34 1.095 .547 1.521c.443 .918 1.026 1.495 1.937 1.933c.426 .205 .925 .38 1.516 .546a9.3 9.3 0 0 0 -1.516 .547c-.911 .438 -1.494 1.015 -1.937 1.932a9 9 0 0 0 -.547 1.521c-.165 -.594 -.34 -1.095 -.547 -1.521c-.443 -.918 -1.026 -1.494 -1.937 -1.932a9 9 0 0 0 -1.516 -.547"/><path d="M3 14a21 21 0 0 0 1.652 -.532c2.542 -.953 3.853 -2.238 4.816 -4.806a20 20 0 0 0 .532 -1.662a20 20 0 0 0 .532 1.662c.963 2.567 2.275 3.853 4.816 4.806q .75 .28 1.652 .532a21 21 0 0 0 -1.652 .532c-2.542 .953 -3.854 2.238 -4.816 4.806a20 20 0 0 0 -.532 1.662a20 20 0 0 0 -.532 -1.662c-.963 -2.568 -2.275 -3.853 -4.816 -4.806a21 21 0 0 0 -1.652 -.532"/>',
  kisi: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M4 5a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v4a1 1 0 0 1 -1 1h-4a1 1 0 0 1 -1 -1l0 -4"/></g><path d="M4 5a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v4a1 1 0 0 1 -1 1h-4a1 1 0 0 1 -1 -1l0 -4"/><path d="M14 5a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v4a1 1 0 0 1 -1 1h-4a1 1 0 0 1 -1 -1l0 -4"/><path d="M4 15a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v4a1 1 0 0 1 -1 1h-4a1 1 0 0 1 -1 -1l0 -4"/><path d="M14 15a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v4a1 1 0 0 1 -1 1h-4a1 1 0 0 1 -1 -1l0 -4"/>',
  koin: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M9 14c0 1.657 2.686 3 6 3s6 -1.343 6 -3s-2.686 -3 -6 -3s-6 1.343 -6 3"/></g><path d="M9 14c0 1.657 2.686 3 6 3s6 -1.343 6 -3s-2.686 -3 -6 -3s-6 1.343 -6 3"/><path d="M9 14v4c0 1.656 2.686 3 6 3s6 -1.344 6 -3v-4"/><path d="M3 6c0 1.072 1.144 2.062 3 2.598s4.144 .536 6 0c1.856 -.536 3 -1.526 3 -2.598c0 -1.072 -1.144 -2.062 -3 -2.598s-4.144 -.536 -6 0c-1.856 .536 -3 1.526 -3 2.598"/><path d="M3 6v10c0 .888 .772 1.45 2 2"/><path d="M3 11c0 .888 .772 1.45 2 2"/>',
  'koin-kecil':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0"/></g><path d="M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0"/><path d="M12 8.5v7"/>',
  komentar:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M9 18h-3a3 3 0 0 1 -3 -3v-8a3 3 0 0 1 3 -3h12a3 3 0 0 1 3 3v8a3 3 0 0 1 -3 3h-3l-3 3l-3 -3"/></g><path d="M8 9h8"/><path d="M8 13h6"/><path d="M9 18h-3a3 3 0 0 1 -3 -3v-8a3 3 0 0 1 3 -3h12a3 3 0 0 1 3 3v8a3 3 0 0 1 -3 3h-3l-3 3l-3 -3"/>',
  kosong:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M4 6a2 2 0 0 1 2 -2h12a2 2 0 0 1 2 2v12a2 2 0 0 1 -2 2h-12a2 2 0 0 1 -2 -2l0 -12"/></g><path d="M4 6a2 2 0 0 1 2 -2h12a2 2 0 0 1 2 2v12a2 2 0 0 1 -2 2h-12a2 2 0 0 1 -2 -2l0 -12"/><path d="M4 13h3l3 3h4l3 -3h3"/>',
  'kunci-akses':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M16.555 3.843l3.602 3.602a2.877 2.877 0 0 1 0 4.069l-2.643 2.643a2.877 2.877 0 0 1 -4.069 0l-.301 -.301l-6.558 6.558a2 2 0 0 1 -1.239 .578l-.175 .008h-1.172a1 1 0 0 1 -.993 -.883l-.007 -.117v-1.172a2 2 0 0 1 .467 -1.284l.119 -.13l.414 -.414h2v-2h2v-2l2.144 -2.144l-.301 -.301a2.877 2.877 0 0 1 0 -4.069l2.643 -2.643a2.877 2.877 0 0 1 4.069 0"/></g><path d="M16.555 3.843l3.602 3.602a2.877 2.877 0 0 1 0 4.069l-2.643 2.643a2.877 2.877 0 0 1 -4.069 0l-.301 -.301l-6.558 6.558a2 2 0 0 1 -1.239 .578l-.175 .008h-1.172a1 1 0 0 1 -.993 -.883l-.007 -.117v-1.172a2 2 0 0 1 .467 -1.284l.119 -.13l.414 -.414h2v-2h2v-2l2.144 -2.144l-.301 -.301a2.877 2.877 0 0 1 0 -4.069l2.643 -2.643a2.877 2.877 0 0 1 4.069 0"/><path d="M15 9h.01"/>',
  lainnya:
    '<path d="M4 12a1 1 0 1 0 2 0a1 1 0 1 0 -2 0"/><path d="M11 12a1 1 0 1 0 2 0a1 1 0 1 0 -2 0"/><path d="M18 12a1 1 0 1 0 2 0a1 1 0 1 0 -2 0"/>',
  lari: '<path d="M11.007 5a2 2 0 1 0 4 0a2 2 0 1 0 -4 0"/><path d="M4 17l5 1l.75 -1.5"/><path d="M15 21v-4l-4 -3l1 -6"/><path d="M7 12v-3l5 -1l3 3l3 1"/>',
  lihat:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M8.5 12a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0 -7 0"/></g><path d="M8.5 12a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0 -7 0"/><path d="M2 12q4 -7 10 -7t10 7q-4 7 -10 7t-10 -7"/>',
  lonceng:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M6 11a6 6 0 0 1 12 0v4.5l2 2.5h-16l2 -2.5z"/></g><path d="M6 11a6 6 0 0 1 12 0v4.5l2 2.5h-16l2 -2.5z"/><path d="M10 21.5h4"/><path d="M12 2.5v2.5"/>',
  mahkota:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M12 6l4 6l5 -4l-2 10h-14l-2 -10l5 4l4 -6"/></g><path d="M12 6l4 6l5 -4l-2 10h-14l-2 -10l5 4l4 -6"/>',
  'mahkota-kecil':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M4 19l-1.5 -12l5.5 4.5l4 -7l4 7l5.5 -4.5l-1.5 12z"/></g><path d="M4 19l-1.5 -12l5.5 4.5l4 -7l4 7l5.5 -4.5l-1.5 12z"/>',
  matahari:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M8 12a4 4 0 1 0 8 0a4 4 0 1 0 -8 0"/></g><path d="M8 12a4 4 0 1 0 8 0a4 4 0 1 0 -8 0"/><path d="M3 12h1m8 -9v1m8 8h1m-9 8v1m-6.4 -15.4l.7 .7m12.1 -.7l-.7 .7m0 11.4l.7 .7m-12.1 -.7l-.7 .7"/>',
  medali:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M12 4v3m-4 -3v6m8 -6v6"/></g><path d="M12 4v3m-4 -3v6m8 -6v6"/><path d="M12 18.5l-3 1.5l.5 -3.5l-2 -2l3 -.5l1.5 -3l1.5 3l3 .5l-2 2l.5 3.5l-3 -1.5"/>',
  memuat: '<path d="M12 4a8 8 0 1 1 -8 8"/>',
  menu: '<path d="M4 6l16 0"/><path d="M4 12l16 0"/><path d="M4 18l16 0"/>',
  mikrofon:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M15 12.9a5 5 0 1 0 -3.902 -3.9"/></g><path d="M15 12.9a5 5 0 1 0 -3.902 -3.9"/><path d="M15 12.9l-3.902 -3.899l-7.513 8.584a2 2 0 1 0 2.827 2.83l8.588 -7.515"/>',
  'muat-ulang':
    '<path d="M19.933 13.041a8 8 0 1 1 -9.925 -8.788c3.899 -1 7.935 1.007 9.425 4.747"/><path d="M20 4v5h-5"/>',
  obrolan:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M21 14l-3 -3h-7a1 1 0 0 1 -1 -1v-6a1 1 0 0 1 1 -1h9a1 1 0 0 1 1 1v10"/></g><path d="M21 14l-3 -3h-7a1 1 0 0 1 -1 -1v-6a1 1 0 0 1 1 -1h9a1 1 0 0 1 1 1v10"/><path d="M14 15v2a1 1 0 0 1 -1 1h-7l-3 3v-10a1 1 0 0 1 1 -1h2"/>',
  overlay:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M12 4l-8 4l8 4l8 -4l-8 -4"/></g><path d="M12 4l-8 4l8 4l8 -4l-8 -4"/><path d="M4 12l8 4l8 -4"/><path d="M4 16l8 4l8 -4"/>',
  'overlay-kecil':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M12 4l-9 5l9 5l9 -5z"/></g><path d="M12 4l-9 5l9 5l9 -5z"/><path d="M3 15l9 5l9 -5"/>',
  palet:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M19 3h-4a2 2 0 0 0 -2 2v12a4 4 0 0 0 8 0v-12a2 2 0 0 0 -2 -2"/></g><path d="M19 3h-4a2 2 0 0 0 -2 2v12a4 4 0 0 0 8 0v-12a2 2 0 0 0 -2 -2"/><path d="M13 7.35l-2 -2a2 2 0 0 0 -2.828 0l-2.828 2.828a2 2 0 0 0 0 2.828l9 9"/><path d="M7.3 13h-2.3a2 2 0 0 0 -2 2v4a2 2 0 0 0 2 2h12"/><path d="M17 17l0 .01"/>',
  panah: '<path d="M5 12l14 0"/><path d="M13 18l6 -6"/><path d="M13 6l6 6"/>',
  panduan:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M19 4v16h-12a2 2 0 0 1 -2 -2v-12a2 2 0 0 1 2 -2h12"/></g><path d="M19 4v16h-12a2 2 0 0 1 -2 -2v-12a2 2 0 0 1 2 -2h12"/><path d="M19 16h-12a2 2 0 0 0 -2 2"/><path d="M9 8h6"/>',
  'papan-ketik':
    '<path d="M2 8a2 2 0 0 1 2 -2h16a2 2 0 0 1 2 2v8a2 2 0 0 1 -2 2h-16a2 2 0 0 1 -2 -2l0 -8"/><path d="M6 10l0 .01"/><path d="M10 10l0 .01"/><path d="M14 10l0 .01"/><path d="M18 10l0 .01"/><path d="M6 14l0 .01"/><path d="M18 14l0 .01"/><path d="M10 14l4 .01"/>',
  'papan-ketik-kecil':
    '<path d="M2 6h20v12h-20z"/><path d="M8 14.5h8"/><path d="M7 10h.01"/><path d="M12 10h.01"/><path d="M17 10h.01"/>',
  pc: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 4a1 1 0 0 1 1 -1h16a1 1 0 0 1 1 1v12a1 1 0 0 1 -1 1h-16a1 1 0 0 1 -1 -1v-12"/></g><path d="M3 4a1 1 0 0 1 1 -1h16a1 1 0 0 1 1 1v12a1 1 0 0 1 -1 1h-16a1 1 0 0 1 -1 -1v-12"/><path d="M3 13h18"/><path d="M8 21h8"/><path d="M10 17l-.5 4"/><path d="M14 17l.5 4"/>',
  pengaturan:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M19.875 6.27a2.225 2.225 0 0 1 1.125 1.948v7.284c0 .809 -.443 1.555 -1.158 1.948l-6.75 4.27a2.269 2.269 0 0 1 -2.184 0l-6.75 -4.27a2.225 2.225 0 0 1 -1.158 -1.948v-7.285c0 -.809 .443 -1.554 1.158 -1.947l6.75 -3.98a2.33 2.33 0 0 1 2.25 0l6.75 3.98h-.033"/></g><path d="M19.875 6.27a2.225 2.225 0 0 1 1.125 1.948v7.284c0 .809 -.443 1.555 -1.158 1.948l-6.75 4.27a2.269 2.269 0 0 1 -2.184 0l-6.75 -4.27a2.225 2.225 0 0 1 -1.158 -1.948v-7.285c0 -.809 .443 -1.554 1.158 -1.947l6.75 -3.98a2.33 2.33 0 0 1 2.25 0l6.75 3.98h-.033"/><path d="M9 12a3 3 0 1 0 6 0a3 3 0 1 0 -6 0"/>',
  'pengaturan-kecil':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M12 3l7.8 4.5v9l-7.8 4.5l-7.8 -4.5v-9z"/></g><path d="M12 3l7.8 4.5v9l-7.8 4.5l-7.8 -4.5v-9z"/><path d="M9.5 12a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0 -5 0"/>',
  pengguna:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0"/></g><path d="M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0"/><path d="M9 10a3 3 0 1 0 6 0a3 3 0 1 0 -6 0"/><path d="M6.168 18.849a4 4 0 0 1 3.832 -2.849h4a4 4 0 0 1 3.834 2.855"/>',
  penonton:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M10 13a2 2 0 1 0 4 0a2 2 0 0 0 -4 0"/></g><path d="M10 13a2 2 0 1 0 4 0a2 2 0 0 0 -4 0"/><path d="M8 21v-1a2 2 0 0 1 2 -2h4a2 2 0 0 1 2 2v1"/><path d="M15 5a2 2 0 1 0 4 0a2 2 0 0 0 -4 0"/><path d="M17 10h2a2 2 0 0 1 2 2v1"/><path d="M5 5a2 2 0 1 0 4 0a2 2 0 0 0 -4 0"/><path d="M3 13v-1a2 2 0 0 1 2 -2h2"/>',
  perahu:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M2 13.5c3 1 17 1 20 0c-.7 3 -3 4.5 -6 4.5h-8c-3 0 -5.3 -1.5 -6 -4.5z"/></g><path d="M2 13.5c3 1 17 1 20 0c-.7 3 -3 4.5 -6 4.5h-8c-3 0 -5.3 -1.5 -6 -4.5z"/><path d="M5.5 8a1.5 1.5 0 1 0 3 0a1.5 1.5 0 1 0 -3 0"/><path d="M10.5 8a1.5 1.5 0 1 0 3 0a1.5 1.5 0 1 0 -3 0"/><path d="M15.5 8a1.5 1.5 0 1 0 3 0a1.5 1.5 0 1 0 -3 0"/><path d="M8 11.5l-3 10"/><path d="M13 11.5l-3 10"/><path d="M18 11.5l-3 10"/>',
  peringatan:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M19.875 6.27c.7 .398 1.13 1.143 1.125 1.948v7.284c0 .809 -.443 1.555 -1.158 1.948l-6.75 4.27a2.269 2.269 0 0 1 -2.184 0l-6.75 -4.27a2.225 2.225 0 0 1 -1.158 -1.948v-7.285c0 -.809 .443 -1.554 1.158 -1.947l6.75 -3.98a2.33 2.33 0 0 1 2.25 0l6.75 3.98h-.033"/></g><path d="M19.875 6.27c.7 .398 1.13 1.143 1.125 1.948v7.284c0 .809 -.443 1.555 -1.158 1.948l-6.75 4.27a2.269 2.269 0 0 1 -2.184 0l-6.75 -4.27a2.225 2.225 0 0 1 -1.158 -1.948v-7.285c0 -.809 .443 -1.554 1.158 -1.947l6.75 -3.98a2.33 2.33 0 0 1 2.25 0l6.75 3.98h-.033"/><path d="M12 8v4"/><path d="M12 16h.01"/>',
  peringkat:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 13a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v6a1 1 0 0 1 -1 1h-4a1 1 0 0 1 -1 -1l0 -6"/></g><path d="M3 13a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v6a1 1 0 0 1 -1 1h-4a1 1 0 0 1 -1 -1l0 -6"/><path d="M9 9a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v10a1 1 0 0 1 -1 1h-4a1 1 0 0 1 -1 -1l0 -10"/><path d="M15 5a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v14a1 1 0 0 1 -1 1h-4a1 1 0 0 1 -1 -1l0 -14"/><path d="M4 20h14"/>',
  perisai:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M12 3a12 12 0 0 0 8.5 3a12 12 0 0 1 -8.5 15a12 12 0 0 1 -8.5 -15a12 12 0 0 0 8.5 -3"/></g><path d="M12 3a12 12 0 0 0 8.5 3a12 12 0 0 1 -8.5 15a12 12 0 0 1 -8.5 -15a12 12 0 0 0 8.5 -3"/><path d="M12 3v18"/>',
  perluas:
    '<path d="M4 8v-2a2 2 0 0 1 2 -2h2"/><path d="M4 16v2a2 2 0 0 0 2 2h2"/><path d="M16 4h2a2 2 0 0 1 2 2v2"/><path d="M16 20h2a2 2 0 0 0 2 -2v-2"/>',
  permainan:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M2 8a2 2 0 0 1 2 -2h16a2 2 0 0 1 2 2v8a2 2 0 0 1 -2 2h-16a2 2 0 0 1 -2 -2l0 -8"/></g><path d="M2 8a2 2 0 0 1 2 -2h16a2 2 0 0 1 2 2v8a2 2 0 0 1 -2 2h-16a2 2 0 0 1 -2 -2l0 -8"/><path d="M6 12h4m-2 -2v4"/><path d="M15 11l0 .01"/><path d="M18 13l0 .01"/>',
  piala:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M8 3.5h8v6.5a4 4 0 0 1 -8 0z"/></g><path d="M8 3.5h8v6.5a4 4 0 0 1 -8 0z"/><path d="M8 5.5h-3.5v1.5a3.5 3.5 0 0 0 3.5 3.5"/><path d="M16 5.5h3.5v1.5a3.5 3.5 0 0 1 -3.5 3.5"/><path d="M12 14v3.5"/><path d="M8 21l1.2 -3.5h5.6l1.2 3.5z"/>',
  putar:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M6 4.7v14.6a1 1 0 0 0 1.53 .85l11.7 -7.3a1 1 0 0 0 0 -1.7l-11.7 -7.3a1 1 0 0 0 -1.53 .85z"/></g><path d="M6 4.7v14.6a1 1 0 0 0 1.53 .85l11.7 -7.3a1 1 0 0 0 0 -1.7l-11.7 -7.3a1 1 0 0 0 -1.53 .85z"/>',
  risiko:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M15.04 19.745c-.942 .551 -1.964 .976 -3.04 1.255a12 12 0 0 1 -8.5 -15a12 12 0 0 0 8.5 -3a12 12 0 0 0 8.5 3a12 12 0 0 1 .195 6.015"/></g><path d="M15.04 19.745c-.942 .551 -1.964 .976 -3.04 1.255a12 12 0 0 1 -8.5 -15a12 12 0 0 0 8.5 -3a12 12 0 0 0 8.5 3a12 12 0 0 1 .195 6.015"/><path d="M19 16v3"/><path d="M19 22v.01"/>',
  riwayat: '<path d="M4 4.5v4.5h4.5"/><path d="M4.4 9a8.5 8.5 0 1 1 -.9 4"/><path d="M12 7.5v5l3.5 2"/>',
  salin:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M18 17h-7a2 2 0 0 1 -2 -2v-10a2 2 0 0 1 2 -2h4l5 5v7a2 2 0 0 1 -2 2"/></g><path d="M15 3v4a1 1 0 0 0 1 1h4"/><path d="M18 17h-7a2 2 0 0 1 -2 -2v-10a2 2 0 0 1 2 -2h4l5 5v7a2 2 0 0 1 -2 2"/><path d="M16 17v2a2 2 0 0 1 -2 2h-7a2 2 0 0 1 -2 -2v-10a2 2 0 0 1 2 -2h2"/>',
  sambungan:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M9.785 6l8.215 8.215l-2.054 2.054a5.81 5.81 0 1 1 -8.215 -8.215l2.054 -2.054"/></g><path d="M9.785 6l8.215 8.215l-2.054 2.054a5.81 5.81 0 1 1 -8.215 -8.215l2.054 -2.054"/><path d="M4 20l3.5 -3.5"/><path d="M15 4l-3.5 3.5"/><path d="M20 9l-3.5 3.5"/>',
  saring:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M4 6h16"/></g><path d="M4 6h16"/><path d="M6 12h12"/><path d="M9 18h6"/>',
  sematkan:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M15 4.5l-4 4l-4 1.5l-1.5 1.5l7 7l1.5 -1.5l1.5 -4l4 -4"/></g><path d="M15 4.5l-4 4l-4 1.5l-1.5 1.5l7 7l1.5 -1.5l1.5 -4l4 -4"/><path d="M9 15l-4.5 4.5"/><path d="M14.5 4l5.5 5.5"/>',
  'sepak-bola':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0"/></g><path d="M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0"/><path d="M12 7l4.76 3.45l-1.76 5.55h-6l-1.76 -5.55l4.76 -3.45"/><path d="M12 7v-4m3 13l2.5 3m-.74 -8.55l3.74 -1.45m-11.44 7.05l-2.56 2.95m.74 -8.55l-3.74 -1.45"/>',
  seret:
    '<path d="M4 9a1 1 0 1 0 2 0a1 1 0 1 0 -2 0"/><path d="M4 15a1 1 0 1 0 2 0a1 1 0 1 0 -2 0"/><path d="M11 9a1 1 0 1 0 2 0a1 1 0 1 0 -2 0"/><path d="M11 15a1 1 0 1 0 2 0a1 1 0 1 0 -2 0"/><path d="M18 9a1 1 0 1 0 2 0a1 1 0 1 0 -2 0"/><path d="M18 15a1 1 0 1 0 2 0a1 1 0 1 0 -2 0"/>',
  server:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 7a3 3 0 0 1 3 -3h12a3 3 0 0 1 3 3v2a3 3 0 0 1 -3 3h-12a3 3 0 0 1 -3 -3v-2"/></g><path d="M3 7a3 3 0 0 1 3 -3h12a3 3 0 0 1 3 3v2a3 3 0 0 1 -3 3h-12a3 3 0 0 1 -3 -3v-2"/><path d="M3 15a3 3 0 0 1 3 -3h12a3 3 0 0 1 3 3v2a3 3 0 0 1 -3 3h-12a3 3 0 0 1 -3 -3l0 -2"/><path d="M7 8l0 .01"/><path d="M7 16l0 .01"/>',
  siaran:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M9.5 12a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0 -5 0"/></g><path d="M9.5 12a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0 -5 0"/><path d="M6.8 16.2a6.5 6.5 0 0 1 0 -8.4"/><path d="M17.2 7.8a6.5 6.5 0 0 1 0 8.4"/><path d="M3.7 19a11 11 0 0 1 0 -14"/><path d="M20.3 5a11 11 0 0 1 0 14"/>',
  'siaran-kecil':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M9 12a3 3 0 1 0 6 0a3 3 0 1 0 -6 0"/></g><path d="M9 12a3 3 0 1 0 6 0a3 3 0 1 0 -6 0"/><path d="M5.3 18a9.5 9.5 0 0 1 0 -12"/><path d="M18.7 6a9.5 9.5 0 0 1 0 12"/>',
  suara:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M5 5a2 2 0 0 1 2 -2h10a2 2 0 0 1 2 2v14a2 2 0 0 1 -2 2h-10a2 2 0 0 1 -2 -2l0 -14"/></g><path d="M5 5a2 2 0 0 1 2 -2h10a2 2 0 0 1 2 2v14a2 2 0 0 1 -2 2h-10a2 2 0 0 1 -2 -2l0 -14"/><path d="M9 14a3 3 0 1 0 6 0a3 3 0 1 0 -6 0"/><path d="M12 7l0 .01"/>',
  suka: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M14.017 18l-2.017 2l-7.5 -7.428a5 5 0 1 1 7.5 -6.566a5 5 0 0 1 8.153 5.784"/></g><path d="M14.017 18l-2.017 2l-7.5 -7.428a5 5 0 1 1 7.5 -6.566a5 5 0 0 1 8.153 5.784"/><path d="M15.99 20l4.197 -4.223a2.81 2.81 0 0 0 0 -3.948a2.747 2.747 0 0 0 -3.91 -.007l-.28 .282l-.279 -.283a2.747 2.747 0 0 0 -3.91 -.007a2.81 2.81 0 0 0 -.007 3.948l4.182 4.238l.007 0"/>',
  sukses:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M5 7.2a2.2 2.2 0 0 1 2.2 -2.2h1a2.2 2.2 0 0 0 1.55 -.64l.7 -.7a2.2 2.2 0 0 1 3.12 0l.7 .7c.412 .41 .97 .64 1.55 .64h1a2.2 2.2 0 0 1 2.2 2.2v1c0 .58 .23 1.138 .64 1.55l.7 .7a2.2 2.2 0 0 1 0 3.12l-.7 .7a2.2 2.2 0 0 0 -.64 1.55v1a2.2 2.2 0 0 1 -2.2 2.2h-1a2.2 2.2 0 0 0 -1.55 .64l-.7 .7a2.2 2.2 0 0 1 -3.12 0l-.7 -.7a2.2 2.2 0 0 0 -1.55 -.64h-1a2.2 2.2 0 0 1 -2.2 -2.2v-1a2.2 2.2 0 0 0 -.64 -1.55l-.7 -.7a2.2 2.2 0 0 1 0 -3.12l.7 -.7a2.2 2.2 0 0 0 .64 -1.55v-1"/></g><path d="M5 7.2a2.2 2.2 0 0 1 2.2 -2.2h1a2.2 2.2 0 0 0 1.55 -.64l.7 -.7a2.2 2.2 0 0 1 3.12 0l.7 .7c.412 .41 .97 .64 1.55 .64h1a2.2 2.2 0 0 1 2.2 2.2v1c0 .58 .23 1.138 .64 1.55l.7 .7a2.2 2.2 0 0 1 0 3.12l-.7 .7a2.2 2.2 0 0 0 -.64 1.55v1a2.2 2.2 0 0 1 -2.2 2.2h-1a2.2 2.2 0 0 0 -1.55 .64l-.7 .7a2.2 2.2 0 0 1 -3.12 0l-.7 -.7a2.2 2.2 0 0 0 -1.55 -.64h-1a2.2 2.2 0 0 1 -2.2 -2.2v-1a2.2 2.2 0 0 0 -.64 -1.55l-.7 -.7a2.2 2.2 0 0 1 0 -3.12l.7 -.7a2.2 2.2 0 0 0 .64 -1.55v-1"/><path d="M9 12l2 2l4 -4"/>',
  surel:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 7a2 2 0 0 1 2 -2h14a2 2 0 0 1 2 2v10a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2v-10"/></g><path d="M3 7a2 2 0 0 1 2 -2h14a2 2 0 0 1 2 2v10a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2v-10"/><path d="M3 7l9 6l9 -6"/>',
  tambah: '<path d="M3 12a9 9 0 1 0 18 0a9 9 0 0 0 -18 0"/><path d="M9 12h6"/><path d="M12 9v6"/>',
  tangga:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M4 21v-3h4v-4h4v-4h4v-4h4v15z"/></g><path d="M22 5h-5v5h-5v5h-5v5h-5"/>',
  target:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M11 12a1 1 0 1 0 2 0a1 1 0 1 0 -2 0"/></g><path d="M11 12a1 1 0 1 0 2 0a1 1 0 1 0 -2 0"/><path d="M7 12a5 5 0 1 0 10 0a5 5 0 1 0 -10 0"/><path d="M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0"/>',
  tautan:
    '<path d="M9 15l6 -6"/><path d="M11 6l.463 -.536a5 5 0 0 1 7.071 7.072l-.534 .464"/><path d="M13 18l-.397 .534a5.068 5.068 0 0 1 -7.127 0a4.972 4.972 0 0 1 0 -7.071l.524 -.463"/>',
  'tautan-luar':
    '<path d="M11 5h-5a2 2 0 0 0 -2 2v11a2 2 0 0 0 2 2h11a2 2 0 0 0 2 -2v-5"/><path d="M10 14l10.5 -10.5"/><path d="M14.5 3.5h6v6"/>',
  teman:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M5 5a2 2 0 1 0 4 0a2 2 0 1 0 -4 0"/></g><path d="M5 5a2 2 0 1 0 4 0a2 2 0 1 0 -4 0"/><path d="M5 22v-5l-1 -1v-4a1 1 0 0 1 1 -1h4a1 1 0 0 1 1 1v4l-1 1v5"/><path d="M15 5a2 2 0 1 0 4 0a2 2 0 1 0 -4 0"/><path d="M15 22v-4h-2l2 -6a1 1 0 0 1 1 -1h2a1 1 0 0 1 1 1l2 6h-2v4"/>',
  terkunci:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M5 13a2 2 0 0 1 2 -2h10a2 2 0 0 1 2 2v6a2 2 0 0 1 -2 2h-10a2 2 0 0 1 -2 -2l0 -6"/></g><path d="M5 13a2 2 0 0 1 2 -2h10a2 2 0 0 1 2 2v6a2 2 0 0 1 -2 2h-10a2 2 0 0 1 -2 -2l0 -6"/><path d="M8 11v-4a4 4 0 1 1 8 0v4"/><path d="M15 16h.01"/><path d="M12.01 16h.01"/><path d="M9.02 16h.01"/>',
  tutup: '<path d="M18 6l-12 12"/><path d="M6 6l12 12"/>',
  uang: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M9 12a3 3 0 1 0 6 0a3 3 0 0 0 -6 0"/></g><path d="M9 12a3 3 0 1 0 6 0a3 3 0 0 0 -6 0"/><path d="M3 8a2 2 0 0 1 2 -2h14a2 2 0 0 1 2 2v8a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2l0 -8"/><path d="M18 12h.01"/><path d="M6 12h.01"/>',
  ubah: '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M7 7h-1a2 2 0 0 0 -2 2v9a2 2 0 0 0 2 2h9a2 2 0 0 0 2 -2v-1"/></g><path d="M7 7h-1a2 2 0 0 0 -2 2v9a2 2 0 0 0 2 2h9a2 2 0 0 0 2 -2v-1"/><path d="M20.385 6.585a2.1 2.1 0 0 0 -2.97 -2.97l-8.415 8.385v3h3l8.385 -8.415"/><path d="M16 5l3 3"/>',
  unduh: '<path d="M4 20l16 0"/><path d="M12 14l0 -10"/><path d="M12 14l4 -4"/><path d="M12 14l-4 -4"/>',
  unggah: '<path d="M12 10l0 10"/><path d="M12 10l4 4"/><path d="M12 10l-4 4"/><path d="M4 4l16 0"/>',
  urutkan: '<path d="M3 9l4 -4l4 4m-4 -4v14"/><path d="M21 15l-4 4l-4 -4m4 4v-14"/>',
  video:
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M3 9a2 2 0 0 1 2 -2h14a2 2 0 0 1 2 2v9a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2l0 -9"/></g><path d="M3 9a2 2 0 0 1 2 -2h14a2 2 0 0 1 2 2v9a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2l0 -9"/><path d="M16 3l-4 4l-4 -4"/>',
  'atur-kecil':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M8 7a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0 -5 0"/></g><path d="M8 7a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0 -5 0"/><path d="M13 17a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0 -5 0"/><path d="M3 7h5"/><path d="M13 7h8"/><path d="M3 17h10"/><path d="M18 17h3"/>',
  'audit-kecil':
    '<g class="ik-a" stroke="none" fill="var(--sv-ikon-aksen,#FF6A4A)" opacity="var(--sv-ikon-aksen-o,0)"><path d="M5 5h14v16h-14z"/></g><path d="M5 5h14v16h-14z"/><path d="M9 3h6v3h-6z"/><path d="M9 13.5l2.2 2.2l4 -4.2"/>',
};

/**
 * Icons kept apart from the table above, drawn with strokes alone: none has the "ik-a" accent
 * group, so the accent variables do not colour them. Like the others, each value is only the inner
 * markup, and whoever shows it must supply the surrounding svg element. The two panel icons share
 * the same frame and divider and differ just in the chevron, which points left in panelTutup and
 * right in panelBuka; change the frame in both, or the icon jumps when one replaces the other. The
 * type accepts any string as a key, so a misspelt name compiles and gives undefined.
 */
export const IKON_TAMBAHAN: Readonly<Record<string, string>> = {
  min: '<path d="M5 12h14"/>',
  max: '<path d="M5 5h14v14h-14z"/>',
  panelTutup:
    '<path d="M4 6a2 2 0 0 1 2 -2h12a2 2 0 0 1 2 2v12a2 2 0 0 1 -2 2h-12a2 2 0 0 1 -2 -2l0 -12"/><path d="M9 4v16"/><path d="M15 10l-2 2l2 2"/>',
  panelBuka:
    '<path d="M4 6a2 2 0 0 1 2 -2h12a2 2 0 0 1 2 2v12a2 2 0 0 1 -2 2h-12a2 2 0 0 1 -2 -2l0 -12"/><path d="M9 4v16"/><path d="M14 10l2 2l-2 2"/>',
  sembunyikan:
    '<path d="M10.585 10.587a2 2 0 0 0 2.829 2.828"/><path d="M16.681 16.673a8.717 8.717 0 0 1 -4.681 1.327c-3.6 0 -6.6 -2 -9 -6c1.272 -2.12 2.712 -3.678 4.32 -4.674m2.86 -1.146a9.055 9.055 0 0 1 1.82 -.18c3.6 0 6.6 2 9 6c-.666 1.11 -1.379 2.067 -2.138 2.87"/><path d="M3 3l18 18"/>',
};
