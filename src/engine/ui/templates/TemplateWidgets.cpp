/*
 * Chooses and sets up the widget that draws a template element. AddWidget tries text first, then
 * pictures, rings and particles, and hands boxes, icons and anything with a look or face to
 * AddSprite; what remains becomes a plain widget. Styles come from the theme for the surface that
 * the node lies on, are changed by the element's own attributes and are scaled by the node's unit.
 * Unreadable values are reported and replaced by defaults, so that the panel still appears. Inside
 * a control, texts and icons can join its face.
 */
#include "engine/ui/templates/TemplateWidgets.h"

#include "engine/draw/Font.h"
#include "engine/draw/Material.h"
#include "engine/ui/Ring.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/ControlFace.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/templates/TemplateEffects.h"
#include "engine/ui/templates/TemplateTexts.h"
#include "engine/ui/templates/Theme.h"

// Four lengths are set corner by corner. With any other number the first counts for all corners,
// and none means 0.
static Corners ReadCorners(Attributes& read) {
  const auto corners = read.AllUnits("corners");
  if (corners.size() == 4) return {corners[0], corners[1], corners[2], corners[3]};
  return corners.empty() ? 0 : corners[0];
}

// Labels that code fills start empty; only previews show the file's sample text.
static std::string FirstText(Attributes& read) {
  // A text counts as a sample if it has a field but no key; sample="false" keeps it as a real
  // first text.
  const bool isSample = read.Flag("sample", read.Has("field") && !read.Has("key"));
  const std::string written = read.Text("text", read.node.text);
  return isSample && !Template::ShowsSampleRows() ? "" : written;
}

static Label* AddLabel(Attributes& read, GameObject* object, const TemplateLayout::Around& around) {
  const std::string& element = read.node.element;
  const float unit = read.node.unit;
  // Other elements than <label> are named after their text style, so the element's name is the
  // default style.
  const std::string name = read.Text("style", element == "label" ? "body" : element);
  const TextStyle* found = Theme::Now().FindText(name, read.node.chalk);
  if (!found) read.ReportUnreadable("style", name);
  // An unknown style is reported above, and the label goes on with the default style.
  TextStyle style = Scaled(found ? *found : TextStyle(), unit);
  if (read.Has("size")) {
    const float size = std::round(read.Units("size"));
    style.lineHeight *= size / style.size;
    style.size = size;
  }
  const auto color = read.FindColor("color");
  if (color) style.color = *color;

  const Ref<Label> label = object->Add<Label>();
  style.marks = read.Flag("marks");
  label->SetStyle(style, std::round(18 * unit));
  label->SetStruck(read.Flag("struck"));
  // Only a label in the surface's normal text colour joins the control's face. One that has its
  // own colour, from its style or its attribute, keeps out of it.
  const bool plain = found && found->color == Theme::Now().FindColor("text", read.node.chalk);
  if (around.face && !color && plain) around.face->AddText(label);
  // In a row or a control, a label has one line unless "lines" says otherwise.
  const bool oneLine = around.layout == TemplateLayout::Around::Layout::Row || around.face;
  label->SetLineLimit(read.Count("lines", oneLine ? 1 : 0));
  // The parent's alignment is halved for ReadPlace and doubled again below: 1 becomes 0.5, then 1.
  // An "align" that names only the vertical place thus keeps the parent's alignment.
  Vector2 at(float(around.align) / 2, 0.5f);
  TemplateLayout::ReadPlace(read, "align", at);
  label->SetAlignment(Label::Align(int(at.x * 2)));
  label->SetVerticalAlignment(at.y);
  label->SetFitting(
      read.Choice("fit", Label::Fit::Shrink,
                  {{"shrink", Label::Fit::Shrink}, {"cut", Label::Fit::Cut}, {"grow", Label::Fit::Grow}}));
  label->SetText(FirstText(read));
  // Comes after SetText, so that the localised text replaces the written one, which stays if there
  // is no localiser.
  if (read.Has("key")) GiveLocalisedText(object, read.Text("key"));
  return label;
}

static Widget* AddSprite(Attributes& read, GameObject* object, const TemplateLayout::Around& around) {
  const std::string& element = read.node.element;
  const Ref<Sprite> sprite = object->Add<Sprite>();
  const auto color = read.FindColor("color");
  const std::string look = read.Text("look");
  // A <box> gets a box style even without a look, since its shape may be given by its own
  // attributes alone.
  if (!look.empty() || element == "box") {
    const BoxStyle* found = look.empty() ? nullptr : Theme::Now().FindLook(look, read.node.chalk);
    if (!look.empty() && !found) read.ReportUnreadable("look", look);
    BoxStyle style = found ? *found : BoxStyle();
    // The element's attributes change the look's copy. Both are in template units here, so scaling
    // comes last and is done once.
    Theme::Now().ReadShape(read, style);
    sprite->SetBox(Scaled(style, read.node.unit));
  }
  if (element == "icon") {
    const std::string icon = read.Text("icon", read.node.text);
    // An unknown icon is reported, but its name is still set.
    if (!icon.empty() && Font::Icon(icon).empty()) read.ReportUnreadable("icon", icon);
    sprite->SetName(icon);
    sprite->SetColor(Theme::Now().FindColor("text", read.node.chalk).value_or(colors::White));
    // An icon follows the control's face unless it has a colour of its own.
    if (around.face && !color) around.face->AddText(sprite);
  } else if (element == "sprite") {
    sprite->SetName(read.Text("sprite"));
    sprite->SetAtlas(read.Text("atlas"));
    sprite->SetDrawing(read.Choice(
        "draw", Sprite::Kind::Simple,
        {{"simple", Sprite::Kind::Simple}, {"sliced", Sprite::Kind::Sliced}, {"tiled", Sprite::Kind::Tiled}}));
  }
  // Comes after the icon's default colour, which would otherwise replace it.
  if (color) sprite->SetColor(*color);
  // With "follows", a box or sprite joins the face too, even if it has a colour.
  if (around.face && read.Flag("follows")) around.face->AddText(sprite);
  // Here the element gets a face of its own, as a control; `around.face` is the one it lies in.
  if (const std::string name = read.Text("face"); !name.empty()) {
    const ControlLook* look = Theme::Now().FindControl(name, read.node.chalk);
    if (!look) read.ReportUnreadable("face", name);
    if (look) object->Add<ControlFace>()->SetLook(Scaled(*look, read.node.unit));
  }
  return sprite;
}

Widget* AddWidget(Attributes& read, GameObject* object, const TemplateLayout::Around& around) {
  const std::string& element = read.node.element;
  // The theme's text styles serve as element names, so a new style needs no change here. They are
  // tested first and win over the names below.
  if (element == "label" || Theme::Now().FindText(element, read.node.chalk)) return AddLabel(read, object, around);
  if (element == "texture") {
    const Ref<TextureWidget> texture = object->Add<TextureWidget>();
    if (const auto color = read.FindColor("color")) texture->SetColor(*color);
    texture->SetCorners(ReadCorners(read));
    texture->filling = read.Choice("filling", TextureWidget::Filling::Stretch,
                                   {{"stretch", TextureWidget::Filling::Stretch},
                                    {"cover", TextureWidget::Filling::Cover},
                                    {"contain", TextureWidget::Filling::Contain}});
    if (read.Has("picture")) texture->SetPicture(read.Text("picture"));
    if (const std::string shader = read.Text("shader"); !shader.empty()) {
      if (!Material::HasShader(shader)) read.ReportUnreadable("shader", shader);
      texture->SetMaterial(New<Material>(shader));
    }
    return texture;
  }
  if (element == "ring") {
    const Ref<Ring> ring = object->Add<Ring>();
    ring->line = read.Units("line", 2);
    // Without "arc" the share is 1; arc="0.25" sets it to a quarter.
    ring->share.amount = read.Number("arc", 1);
    ring->share.direction = Share::Direction::Clockwise;
    ring->SetColor(read.FindColor("color").value_or(colors::White));
    return ring;
  }
  if (element == "particles") return TemplateEffects::AddParticles(read, object);
  // Elements that need no drawing of their own. An unknown name is reported but still gets a
  // widget, so its children have a place.
  static constexpr std::array<std::string_view, 14> known{"panel",    "group",  "row",    "column",   "table",
                                                          "grid",     "scroll", "button", "toggle",   "slider",
                                                          "progress", "input",  "popup",  "scrollBar"};
  const bool isSprite = element == "icon" || element == "sprite" || element == "box";
  if (!isSprite && std::ranges::find(known, element) == known.end()) {
    ReportTemplateFault(read.node, "there is no <" + element + ">");
  }
  // A container is drawn only if it has a look or a face.
  if (isSprite || read.Has("look") || read.Has("face")) return AddSprite(read, object, around);
  return object->Add<Widget>();
}
