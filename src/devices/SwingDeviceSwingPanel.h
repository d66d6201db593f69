/*
 * Declares the status panel of a device swing; its public methods each stand for a phase and
 * mostly pass a text key to Say.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/motion/Tweens.h"
#include "ui/BasePanel.h"

// Shows what the swing device expects or is doing.
class SwingDeviceSwingPanel final : public BasePanel {
 public:
  void ClearMessage();
  // True fades the message out, false fades it in.
  void FadeMessage(bool hide);
  void WaitingToAddress() { Say("swingdevice.addressball"); }
  void Aiming() { Say("swingdevice.aiming"); }
  void WaitingForSwing(bool fadeMessage = false);  // fadeMessage: hide it after some seconds
  void SwingTaken();
  void SwingFailed();
  void DoneCalculating() { ClearMessage(); }

 private:
  void Say(const char* key);
  Routine FadeSwingMessage();

  Part<Label> statusLabel{this, "statusLabel"};
  Part<GameObject> waitingGraphic{this, "waitingGraphic"}, Offset{this, "Offset"};
  Part<GameObject> messageAlpha{this, "messageAlpha"};
  // The pending timed fade, kept so that the next message can stop it; null until one has been
  // started.
  Ref<Run> fading;
};
Ref<SwingDeviceSwingPanel> CreateSwingDeviceSwingPanel();
