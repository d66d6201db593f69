/*
 * Holds the small entries from which a screen about a golf course is put together: events, facts,
 * a photo, statistics and tees. They are plain views that keep no data besides their widgets.
 * Where an entry has an Init, it writes the given text straight into labels, so calling it again
 * replaces the old text.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/TemplateParts.h"

// Course information on the desktop's screens for live games. Nothing in the game uses it yet.
class TopMultiplayerCourseHostedEventEntry final : public TemplateParts {
 public:
  // Both texts are shown as given, so the caller has to format and localize them.
  void Init(const std::string& name, const std::string& data) {
    eventName->SetText(name);
    eventData->SetText(data);
  }

 private:
  Part<Label> eventName{this, "eventName"};
  Part<Label> eventData{this, "eventData"};
};

class TopMultiplayerCourseInfoEntry final : public TemplateParts {
 public:
  void Init(const std::string& text) { courseInfo->SetText(text); }

 private:
  Part<Label> courseInfo{this, "courseInfo"};
};

class TopMultiplayerCourseInformationEntry final : public TemplateParts {
 private:
  Part<Label> courseName{this, "courseName"};
  Part<ScrollView> scrollView{this, "scrollView"};
};

class TopMultiplayerCoursePhotoEntry final : public TemplateParts {
 public:
  // Sets the caption only; courseTexture isn't touched.
  void Init(const std::string& name) { courseName->SetText(name); }

 private:
  Part<Label> courseName{this, "courseName"};
  Part<TextureWidget> courseTexture{this, "courseTexture"};
};

class TopMultiplayerCourseStatEntry final : public TemplateParts {
 private:
  Part<Label> stat{this, "stat"};
  Part<Label> statDescription{this, "statDescription"};
};

class TopMultiplayerCourseTeeEntry final : public TemplateParts {
 private:
  Part<Label> teeName{this, "teeName"};
  Part<Label> teeRating{this, "teeRating"};
  Part<Label> teeDistance{this, "teeDistance"};
};

// Holds one TopMultiplayerCourseTeeEntry for each tee, which is why that class has to be declared
// above this one.
class TopMultiplayerCourseStatsEntry final : public TemplateParts {
 private:
  PartList<TopMultiplayerCourseTeeEntry> teeEntries{this, "teeEntries"};
};
