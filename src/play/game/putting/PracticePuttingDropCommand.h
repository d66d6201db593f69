#pragma once
#include "core/commands/TypedBaseCommand.h"

class ClickListener;
class Texture;

// Lets the player choose where on the green the next putt begins.
class PracticePuttingDropCommand final : public TypedBaseCommand<PracticePuttingDropCommand> {
 public:
  static Ref<PracticePuttingDropCommand> Create(BaseCommand* parent,
                                                const Ref<Texture>& overlayTexture);  // may be null

  bool shouldCancel = false;  // the player wants to leave

 private:
  Routine RunInternal() override;
  void ShowOverlay();
  void SetupPin() const;
  void HandleOnMarkerDropped(const Vector3& position);

  Ref<Texture> overlayTexture;
  Ref<ClickListener> click;
};
