/*
 * Keeps the consent state in memory and mirrors it in a text file as the enumerator's name. Init
 * loads it or falls back to UNKNOWN; later changes go through SetState, which stores the value
 * before raising the event, so that listeners calling GetState see the new one.
 */
#include "account/consent/GDPRManager.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Text.h"
#include "engine/files/UserFiles.h"

namespace GDPRManager {
static constexpr const char* configFile = "gdprConfig.txt";
static ProcessWide<State> currentState;

static std::optional<State> ReadGDPRState() {
  const auto text = UserFiles::Read(configFile);
  if (!text) return {};
  const auto state = FindEnum<State>(Trim(*text));
  if (!state) DebugUtils::LogError("GDPRManager.ReadGDPRState: Unable to read/parse GDPR State");
  return state;
}

void Init() {
  if (const auto stored = ReadGDPRState()) {
    *currentState = *stored;
    // Raised by hand, because going through SetState would write the file again that was just
    // read.
    onGDPRStateChanged->Raise(*stored);
  } else {
    SetState(State::UNKNOWN);
  }
}

State GetState() { return *currentState; }
void SetState(State state) {
  if (state == *currentState) return;
  *currentState = state;
  if (state != State::UNINITIALIZED) UserFiles::Write(configFile, NameOf(state));
  onGDPRStateChanged->Raise(state);
}
void ResetConsent() {
  // Only an answer is taken back: CONSENT_GRANTED becomes CONSENT_REQUIRED, but
  // NO_CONSENT_REQUIRED stays.
  const bool isAnswered = *currentState == State::CONSENT_DENIED || *currentState == State::CONSENT_GRANTED;
  if (isAnswered) SetState(State::CONSENT_REQUIRED);
}
}  // namespace GDPRManager
