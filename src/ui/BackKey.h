#pragma once
#include <functional>

#include "engine/object/GameObject.h"

enum class DeviceKeyEvent;

// The back key only reaches controls that the player could also press: none that are covered, hidden or suspended.
// `ClickListener::NextOrBack` checks this itself. If nothing handles the key, it presses the header's back button.

// Whether a press on the control's centre would reach the control or its screen. For a panel, one reachable part is
// enough.
bool IsInReach(const GameObject& control);

// For listeners to the back key: calls `act` if any of the controls is in reach. A press that comes before the player
// can have seen the controls does nothing.
DeviceKeyEvent TakeBackKey(const std::vector<GameObject*>& controls, const std::function<DeviceKeyEvent()>& act);

// Calls `handler` when the key is pressed while `screen`, a panel or a part of one, is in reach. Ends with the screen
// or with `owner`. For code that doesn't wait for clicks.
//   OnBackKey(hudPanel->MenuButton(), this, [this] { StartRoutine(menu->Open()); });
void OnBackKey(GameObject* screen, Object* owner, std::function<void()> handler);
inline void OnBackKey(const Component* screen, Object* owner, std::function<void()> handler) {
  OnBackKey(screen->gameObject, owner, std::move(handler));
}

// For a sheet that is open on a page, such as an explanation or a list of choices. While the sheet is in reach, the key
// closes it and doesn't reach the page.
void CloseOnBackKey(GameObject* sheet, Object* owner, std::function<void()> close);
bool CloseOpenSheet();  // does the same as the key; returns false if no sheet was open
