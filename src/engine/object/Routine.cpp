/*
 * Resumes a coroutine once its awaited object is done; `rest` is cleared first, so that a finished
 * awaiter isn't asked again.
 */
#include "engine/object/Routine.h"

bool Routine::Advance() {
  if (!frame || frame.done()) return false;
  frame.promise().rest = nullptr;
  frame.resume();
  return !frame.done();
}
bool Routine::KeepWaiting() {
  if (frame && !frame.done() && frame.promise().rest && frame.promise().rest->KeepWaiting()) return true;
  return Advance();
}
Routine::Resting Routine::Rest() const { return {frame.promise().rest}; }
