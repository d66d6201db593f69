#pragma once
#include <functional>

#include "engine/object/GameObject.h"

// The back key does only what a finger could do: what lies behind a cover, is hidden or is suspended doesn't get it.
// `ClickListener::NextOrBack` keeps to that by itself. What nobody takes presses the header's arrow.

// A finger on its middle presses it, or something else of its screen. A panel is in reach when any part of it is.
bool IsInReach(const GameObject& control);

// For who doesn't wait for clicks: what the key does while `screen` is in reach, a panel or a part of one. It ends with
// the screen and with its owner.
//   OnBackKey(hudPanel->MenuButton(), this, [this] { StartRoutine(menu->Open()); });
void OnBackKey(GameObject* screen, Object* owner, std::function<void()> handler);
inline void OnBackKey(const Component* screen, Object* owner, std::function<void()> handler) {
  OnBackKey(screen->gameObject, owner, std::move(handler));
}
