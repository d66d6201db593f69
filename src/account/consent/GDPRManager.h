#pragma once
#include "engine/data/Enumeration.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

// Whether the player agreed to being measured. It outlives the client in a small file. The clients of outside services
// listen, and ask once when they start.
namespace GDPRManager {
ENUM(State, UNINITIALIZED, UNKNOWN, NO_CONSENT_REQUIRED, CONSENT_REQUIRED, CONSENT_DENIED, CONSENT_GRANTED)

void Init();  // reads what is remembered, and tells it
State GetState();
void SetState(State state);
void ResetConsent();  // the next player answers for themselves

inline ProcessWide<Event<void(State)>> onGDPRStateChanged;
inline ProcessWide<bool> ipCheckedThisSession;  // whether the law of the player's place was looked up in this run
}  // namespace GDPRManager
