// The game page's entry.
