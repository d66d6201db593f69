#pragma once
#include <functional>

#include "engine/object/GameObject.h"

enum class DeviceKeyEvent;

// The back key does only what a finger could do: what lies behind a cover, is hidden or is suspended doesn't get it.
// `ClickListener::NextOrBack` keeps to that by itself. What nobody takes presses the header's arrow.

// A finger on its middle presses it, or something else of its screen. A panel is in reach when any part of it is.
bool IsInReach(const GameObject& control);

// Answers for one who listens to the key: it does `act` while any of the controls is in reach. A press that comes
// before the player can have seen them was meant for what was there before, and does nothing.
DeviceKeyEvent TakeBackKey(const std::vector<GameObject*>& controls, const std::function<DeviceKeyEvent()>& act);

// For who doesn't wait for clicks: what the key does while `screen` is in reach, a panel or a part of one. It ends with
// the screen and with its owner.
//   OnBackKey(hudPanel->MenuButton(), this, [this] { StartRoutine(menu->Open()); });
void OnBackKey(GameObject* screen, Object* owner, std::function<void()> handler);
inline void OnBackKey(const Component* screen, Object* owner, std::function<void()> handler) {
  OnBackKey(screen->gameObject, owner, std::move(handler));
}

// For what lies open on a page, such as an explanation or a list of choices: while it is in reach, the key closes it,
// and the page hears nothing.
void CloseOnBackKey(GameObject* sheet, Object* owner, std::function<void()> close);
bool CloseOpenSheet();  // as the key does, before any page hears of it; answers whether there was one
