#pragma once
#include <memory>

#include "avatar/AvatarCamera.h"
#include "engine/object/Component.h"
#include "engine/object/Event.h"

class ApparelInventoryPanel;
struct Player;

// Dresses the menus' figure with the wardrobe's choices, and sets the camera and the shading for the shown apparel.
class ApparelFigure final : public Component {
 public:
  Event<void()> onDressed;

  void Begin(ApparelInventoryPanel* shownIn, const std::shared_ptr<Player>& wearer);
  void ReloadAvatar();
  void UnsubscribeFromAvatarUpdates();  // no longer waits for the figure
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
