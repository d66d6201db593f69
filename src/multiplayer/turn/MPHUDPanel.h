/*
 * Gives the HUD an interface for games with others, together with two functions that create a
 * panel for it. The methods for display and clock pass NotBuilt a text naming their feature.
 */
#pragma once
#include "core/NotBuilt.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The players of a game with others, beside the HUD.
class MPHUDPanel : public BasePanel {
 public:
  // A new listener without buttons; subclasses can supply their own.
  virtual Ref<ClickListener> CreateClickListener() const { return New<ClickListener>(); }
  virtual void Init() { NotBuilt("multiplayer: the players in the HUD"); }
  virtual void Refresh() { NotBuilt("multiplayer: the players' scores in the HUD"); }
  virtual void MultiplayerClockActive(bool /*active*/) { NotBuilt("multiplayer: the shot clock in the HUD"); }
  virtual void BeginShotSetup() { NotBuilt("multiplayer: the HUD follows the swing meter"); }
  virtual void EndShotSetup() { NotBuilt("multiplayer: the HUD lets go of the swing meter"); }
  // Not virtual, unlike the methods above, so a call through the base class stays here.
  void SetupNotebook() { NotBuilt("multiplayer: the notebook's button"); }
};

inline Ref<MPHUDPanel> CreateMPCoinGameHUDPanel() {
  NotBuilt("coin rooms: their HUD");
  // Attaches the base class itself to a new object, so callers receive a panel they can call.
  return GameObject::Create("MPCoinGameHUDPanel")->Add<MPHUDPanel>();
}
inline Ref<MPHUDPanel> CreateGameModeHUDPanel() {
  NotBuilt("multiplayer: the HUD of game modes");
  return GameObject::Create("GameModeHUDPanel")->Add<MPHUDPanel>();
}
