#pragma once
#include "engine/ui/UiCamera.h"

// The top of a tree of panels. It decides how many units the screen is wide and high: (0, 0) is in the middle, and the
// screen is 2 high in the world.
class UiRoot final : public Component {
 public:
  enum class Scaling { FixedWidth, FixedHeight, PixelPerfect };
  Scaling scaling = Scaling::FixedWidth;
  int manualWidth = 1334, manualHeight = 750;  // `scaling` fixes one of them; the other follows the screen

  // Creates a root with a widget that fills the screen and a camera for `layer`.
  static UiRoot* Create(std::string name, Scaling scaling, int size, int layer, GameObject* parent = nullptr);
  static UiRoot* Above(const GameObject* object);               // the root above the object
  static const GameObject* ScreenOf(const GameObject* object);  // the panel just below the root
  static void FitAll();

  int Width() const;  // in units
  int Height() const;
  float UnitsPerPixel() const;
  UiCamera* Camera() const { return UiCamera::FindForLayer(gameObject->layer); }

  void Fit();  // adapts to the screen's size; called before each layout pass
  void Created() override;
  void Destroyed() override;
};
