const NAMA_MAKS = 400;

export interface IngatanAvatar {
  catat(nama: string | undefined, av: string | undefined): void;
  /** "" for a sender whose picture is not known. */
  ambil(nama: string | undefined): string;
}

/** Senders' pictures by name: an action's message has the address, the hooks that show it have only the name. */
export function buatIngatanAvatar(): IngatanAvatar {
  const alamat = new Map<string, string>();
  return {
    catat(nama, av) {
      if (!nama || !av) return;
      // Moved to the end, so that whoever keeps sending is never the one forgotten.
      alamat.delete(nama);
      alamat.set(nama, av);
      if (alamat.size > NAMA_MAKS) alamat.delete(alamat.keys().next().value ?? '');
    },
    ambil: (nama) => alamat.get(nama ?? '') ?? '',
  };
}
