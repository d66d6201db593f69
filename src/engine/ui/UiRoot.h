#pragma once
#include "engine/ui/UiCamera.h"

// The top of a tree of panels. It decides how many units the screen is wide and high: (0, 0) is in the middle, and the
// screen is 2 high in the world.
class UiRoot final : public Component {
 public:
  enum class Scaling { FixedWidth, FixedHeight, PixelPerfect };
  Scaling scaling = Scaling::FixedWidth;
  int manualWidth = 1334, manualHeight = 750;  // the one that the scaling fixes; the other follows the screen

  // With a widget as large as the screen and a camera, on a layer of its own.
  static UiRoot* Create(std::string name, Scaling scaling, int size, int layer, GameObject* parent = nullptr);
  static UiRoot* Above(const GameObject* object);               // that it stands under
  static const GameObject* ScreenOf(const GameObject* object);  // the panel just below the root
  static void FitAll();

  int Width() const;  // in units
  int Height() const;
  float UnitsPerPixel() const;
  UiCamera* Camera() const { return UiCamera::FindForLayer(gameObject->layer); }

  void Fit();  // to the screen; comes before each layout pass
  void Created() override;
  void Destroyed() override;
};
