/*
 * Declares the panel shown while the connection is lost; its retry button is its only source of
 * clicks.
 */
#pragma once
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class ConnectionLostPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(retryButton); }

 private:
  Part<TextureWidget> texture{this, "texture", Optional};
  Part<Button> retryButton{this, "retryButton"};
};

Ref<ConnectionLostPanel> CreateConnectionLostPanel();
