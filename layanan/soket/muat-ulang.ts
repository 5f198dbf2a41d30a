/** The sockets of the development server's live reload, which listens on the service's port. */
export const JALUR_MUAT_ULANG = /^(?:\/game)?\/__muat-ulang-\w+(?:\?|$)/;
