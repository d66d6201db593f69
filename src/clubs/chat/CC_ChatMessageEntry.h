#pragma once
#include "engine/data/DateTime.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

struct ClubMessage;

// A message in the club's chat, with its sender and age.
class CC_ChatMessageEntry final : public TemplateParts {
 public:
  void Init(const ClubMessage& message, const std::string& avatarUrl);
  static std::string GetTimeStamp(TimeSpan age);

  std::string userId;  // the sender

 private:
  void Update() override;

  Part<Label> chatMessage{this, "chatMessage"};
  Part<Label> playerName{this, "playerName"};
  Part<Label> position{this, "position"};
  Part<Label> timeStamp{this, "timeStamp"};
  Part<TextureWidget> profileImage{this, "profileImage"};

  DateTime timeStampDate;                                          // server time
  double nextTimeStamp = std::numeric_limits<double>::infinity();  // infinite until there is a message
};
