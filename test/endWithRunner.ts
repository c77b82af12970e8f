// A test that plays for minutes would go on by itself when the runner has been ended.
process.once('disconnect', () => process.exit(1));
