#pragma once
#include "engine/data/Enumeration.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

// Whether the player has agreed to tracking, saved in a small file. Clients of outside services read the state when
// they start, and then listen for changes.
namespace GDPRManager {
ENUM(State, UNINITIALIZED, UNKNOWN, NO_CONSENT_REQUIRED, CONSENT_REQUIRED, CONSENT_DENIED, CONSENT_GRANTED)

void Init();  // reads the saved state and raises the event
State GetState();
void SetState(State state);
void ResetConsent();  // the next player answers for themselves

inline ProcessWide<Event<void(State)>> onGDPRStateChanged;
inline ProcessWide<bool> ipCheckedThisSession;  // whether the law of the player's place was looked up in this run
}  // namespace GDPRManager
