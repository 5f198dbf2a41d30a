// The control app's entry.
