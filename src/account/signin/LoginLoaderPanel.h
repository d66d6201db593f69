/*
 * Presents the message passed to Init() and reports presses on the close and enter buttons through
 * a single listener, so the user of the panel has to tell the two apart and open the link itself.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct Message;

// A system message at sign-in, with a picture, a text and a link.
class LoginLoaderPanel final : public BasePanel {
 public:
  void Init(const Message& message);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(buttonClose, buttonEnter); }

 private:
  void Destroyed() override;

  Part<Button> buttonClose{this, "buttonClose"};
  Part<Button> buttonEnter{this, "buttonEnter"};
  Part<Label> buttonEnterLabel{this, "buttonEnterLabel"};
  Part<Label> header{this, "header"};
  Part<Label> description{this, "description"};
  Part<GameObject> ad{this, "ad"};
  Part<TextureWidget> streamedImage{this, "streamedImage"};
};

Ref<LoginLoaderPanel> CreateLoginLoaderPanel();
