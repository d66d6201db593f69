#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/TemplateParts.h"
#include "play/aim/meter/SwingMeterRules.h"

// Draws the swing meter with its zones, bars and power scale, at whole pixels. Positions are relative to the zero-power
// point.
class SwingMeterDisplay final : public TemplateParts {
 public:
  void Begin();  // from then on it is placed by code, and hidden until it has a position
  void FindReference();
  bool FollowReference();  // true: the position or size has changed
  void SizeComponents();   // for a meter at rest
  int Width() const { return width; }
  float Edge() const { return float(background->Height() / 2); }  // the upper edge
  void ShowSweetRegion(bool isShown);
  void ShowFineScale(bool isFine);  // false: numbers only at the quarters
  void ShowPalMark(bool isShown);
  void PlacePalMark(float meterPower);  // 0 to 1

  // The swing. A tap is judged by what was drawn, because that is what the player has seen.
  void ShowZones(const SwingMeterRules::ZoneWidths& widths);
  const SwingMeterRules::ZoneWidths& Zones() const { return zones; }
  void StartBackSwing();
  void ShowBackSwing(float meterPower);  // 0 to 1
  enum class BackSwing { Usual, OnTarget, Preview };
  void ColorBackSwing(BackSwing as);
  void StartDownSwing();
  void ShowDownSwing(float progress);  // 0 to 1
  int BarEnd() const;
  void ShowTap();
  void HideBarsAndMarkers();

  // For screens that point at parts of the meter. Positions are in screen pixels.
  Part<Sprite> centerline{this, "centerline"};  // the zero-power point
  Part<Sprite> centerRegion{this, "centerRegion"};
  float CenterLineY() const;
  Vector3 CenterRegionWorldSpace() const;
  Vector3 TooEarlySwingWorldSpace() const;
  Vector3 TooLateSwingWorldSpace() const;
  Vector3 MaxMeterWorldSpace() const;
  Vector3 PowerLabelPositionWorldSpace() const;

  // For other widgets in the meter: the height is a fraction of the meter's, the position is in whole pixels.
  void SetSize(Widget& widget, int wide, float heightShare) const;
  static void SetX(Widget& widget, float x);
  static void SetXY(Widget& widget, float x, float y);

 private:
  void Created() override;
  void PlaceScale();
  void FlashEcho(int x, const Color& color);
  Vector3 OnScreen(const Widget& widget, const Vector3& point = {}) const;

  Part<Sprite> background{this, "background"};
  Part<Sprite> spriteBackSwing{this, "spriteBackSwing"}, spriteSwing{this, "spriteSwing"};
  Part<Sprite> powerSetting{this, "powerSetting"}, accuracySetting{this, "accuracySetting"};
  Part<Sprite> powerEcho{this, "powerEcho"};
  Part<Sprite> sweetRegion{this, "sweetRegion"}, accurateRegion{this, "accurateRegion"};
  Part<Sprite> sweetRegionLeft{this, "sweetRegionLeft"}, sweetRegionRight{this, "sweetRegionRight"};
  Part<Sprite> accurateRegionLeft{this, "accurateRegionLeft"}, accurateRegionRight{this, "accurateRegionRight"};
  PartList<Sprite> markers{this, "markers"};  // the ticks of the power scale, from the lowest
  PartList<Label> labels{this, "labels"};     // each stands at the percentage in its text
  Part<Widget> maxMeterSprite{this, "maxMeterSprite"};
  Part<Widget> palMark{this, "palMark"};
  PartList<GameObject> scaleObjectsForHigherResolutions{this, "scaleObjectsForHigherResolutions"};
  Value<Color> powerSettingColor{this, "powerSettingColor", {}}, accuracyColor{this, "accuracyColor", {}};
  Value<Color> fteBackSwingColor{this, "fteBackSwingColor", {}};
  Value<Color> puttPreviewColor{this, "puttPreviewColor", {1, 0, 0, 1}};

  Ref<GameObject> reference;  // a separate panel, whose layout determines the meter's position
  Weak<Widget> meterBounds;
  Vector2 meterBoundsPos{0, 0}, meterBoundsSize{0, 0};
  int layoutScreenWidth = 0;

  int width = 0;
  float height = 1, nativeHeight = 1;  // on the screen, and in its template
  Color backSwingColor;                // from the template
  SwingMeterRules::ZoneWidths zones;
  int backSwingWidth = 0;
};
