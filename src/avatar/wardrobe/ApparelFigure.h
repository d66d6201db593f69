#pragma once
#include <memory>

#include "avatar/AvatarCamera.h"
#include "engine/object/Component.h"
#include "engine/object/Event.h"

class ApparelInventoryPanel;
struct Player;

// Keeps the menus' figure dressed as the wardrobe says, and framed and lit for the apparel that it shows.
class ApparelFigure final : public Component {
 public:
  Event<void()> onDressed;

  void Begin(ApparelInventoryPanel* shownIn, const std::shared_ptr<Player>& wearer);
  void ReloadAvatar();
  void UnsubscribeFromAvatarUpdates();  // nobody waits for the figure any more
  bool UseShadedAvatar() const;
  AvatarCamera::CameraPosition CameraForView() const;
  void ShadeAvatar();
  void RestoreAvatar();

 private:
  void SubscribeToAvatarUpdates();
  void OnAvatarLoaded(bool isLoading);

  Weak<ApparelInventoryPanel> inventoryPanel;
  std::shared_ptr<Player> player;
  bool subscribedToAvatarUpdates = false, isAvatarRestored = false;
};
