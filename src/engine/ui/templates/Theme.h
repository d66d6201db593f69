#pragma once
#include <array>
#include <map>
#include <optional>
#include <string>

#include "engine/draw/TextLayout.h"
#include "engine/draw/UiStyles.h"
#include "engine/ui/templates/TemplateNode.h"

class Attributes;

// The look of a control and its texts in each state.
struct ControlLook {
  enum State { Normal, Hover, Pressed, Disabled, On, Count };
  struct Face {
    BoxStyle box;
    Color text;
  };
  std::array<Face, Count> faces;
  float press = 0;  // how far a pressed control moves down
};

// The look of the UI, from `resources/theme.xml`: colours, fonts, shapes, motions, and the pieces that templates use.
// Entries can differ between dark surfaces ("ink") and light ones ("chalk").
class Theme {
 public:
  static const Theme& Now();

  std::optional<Color> FindColor(std::string_view name, bool onChalk = false) const;  // also "gold/50" and "#F4B938"
  const TextStyle* FindText(std::string_view name, bool onChalk) const;
  const BoxStyle* FindLook(std::string_view name, bool onChalk) const;
  const ControlLook* FindControl(std::string_view name, bool onChalk) const;
  const TemplateNode* FindMotion(std::string_view name) const;  // its tweens
  const TemplateNode* FindPiece(std::string_view name) const;
  bool SurfaceOf(std::string_view look, bool onChalk) const;  // whether the look has a light surface
  void ReadShape(Attributes& read, BoxStyle& style) const;    // sets fill, corners, line, lip and shadow, if given

 private:
  Theme();
  void Read(const TemplateNode& entry);
  void ReadText(const TemplateNode& entry);
  void ReadShadow(Attributes& read, float& drop, float& blur, Color& paint) const;
  void ReadControl(const TemplateNode& entry);

  template <class T>
  struct OnBoth {
    std::optional<T> ink, chalk;
  };
  template <class T>
  using Names = std::map<std::string, T, std::less<>>;
  Names<OnBoth<Color>> colors;
  Names<OnBoth<TextStyle>> texts;
  Names<OnBoth<BoxStyle>> looks;
  Names<OnBoth<ControlLook>> controls;
  Names<OnBoth<bool>> surfaces;
  Names<TemplateNode> shadows, motions, pieces;
};

// Converts a theme's lengths, which are in template units.
BoxStyle Scaled(BoxStyle style, float unit);
TextStyle Scaled(TextStyle style, float unit);
ControlLook Scaled(ControlLook look, float unit);
BoxStyle Mix(const BoxStyle& from, const BoxStyle& to, float amount);
