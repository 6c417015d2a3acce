/** One report of Node's test runner, with its details between "---" and "...". */
const REPORT = /^( *)(not )?ok \d+ - (.*)\n\1 {2}---\n([^]*?)^\1 {2}\.\.\.\n/gm;

/** The browser's time-outs, and the runner's own. A text of an assertion is indented further. */
const TIME_OUT = /^(name: 'TimeoutError'|failureType: 'testTimeoutFailure')$/m;

/** What the runner says besides its reports, when nothing is wrong. */
const FRAME = /^ *(TAP version \d+|# Subtest: .*|1\.\.\d+|# [a-z_]+ [\d.]+)\n/gm;

/**
 * Reads what a file of journeys has printed as TAP: how many passed, which failed, and the output
 * without what passed. `onlyTimedOut` when the file ran to its end and all that was wrong with it
 * are journeys that waited in vain.
 */
exports.readTestRun = (output) => {
  const failures = [...output.matchAll(REPORT)]
    .map(([, indent, isFailure, name, details]) => ({
      isFailure,
      name: name.replace(/\\(.)/g, '$1'),
      details: details.replaceAll(new RegExp(`^${indent}  `, 'gm'), ''),
    }))
    // Of a group only its members count: they are what can be picked by name.
    .filter(({ isFailure, details }) => isFailure && !details.includes("'subtestsFailed'\n"));
  const summary = /^# pass (\d+)$/m.exec(output);
  // An error that comes after its journey has ended belongs to no report.
  const hasLateError = /^# Error: /m.test(output);
  return {
    hasEnded: Boolean(summary),
    passed: Number(summary?.[1] ?? 0),
    failed: failures.map(({ name }) => name),
    onlyTimedOut:
      Boolean(summary) &&
      !hasLateError &&
      failures.length > 0 &&
      failures.every(({ details }) => TIME_OUT.test(details)),
    complaints: output
      .replace(REPORT, (report, _indent, isFailure) => (isFailure ? report : ''))
      .replace(FRAME, ''),
  };
};
