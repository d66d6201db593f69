/*
 * Parses small XML event lists and checks the typed event objects, breadcrumb text and reactions
 * that come out. Most cases go through Read, which wraps attributes and child elements in a
 * one-event list, so the choice of class by Code is exercised along with the parsing of the
 * fields. The rest call ParseXml on a whole list, build an event by hand, or pass parsed events to
 * ReactTo while listening to the log. The inbox case must bind its entity definition before it
 * parses anything.
 */
#include <gtest/gtest.h>

#include "engine/object/World.h"
#include "net/events/ClubEvents.h"
#include "net/events/EventCode.h"
#include "net/events/EventList.h"
#include "net/events/GameEvents.h"
#include "net/events/PlayerEvents.h"
#include "net/events/ReactTo.h"
#include "net/events/SessionEvents.h"
#include "net/events/SocialEvents.h"
#include "social/inbox/ItemInboxComponents.h"

// Returns a copy because the parsed list that owns the event dies with this function. A list that
// does not hold exactly one event, or an event of another class, throws with the attributes in the
// message, so a skipped event fails the test instead of causing a null dereference.
template <class T>
static T Read(const std::string& attributes, const std::string& children = {}) {
  const auto events = ParseXml<EventList>("<Events><e " + attributes + ">" + children + "</e></Events>");
  const T* event = events.size() == 1 ? events[0]->As<T>() : nullptr;
  if (!event) throw std::runtime_error("not read: " + attributes);
  return *event;
}

TEST(EventList, SkipsUnknownAndUnreadableEvents) {
  World world;
  // Code 999 is unknown and the Credits value of code 119 is not a number, so both drop out. The
  // survivors keep their order, which puts the invitation at index 1.
  const auto events = ParseXml<EventList>(
      R"(<Events><e Code="0" ActorNr="2"/><e Code="999"/><e Code="119" Credits="many"/><e Code="51" Name="G"/></Events>)");
  ASSERT_EQ(events.size(), 2u) << "an unreadable event must not cost the player the others";
  EXPECT_TRUE(events[0]->Is(EventCode::Activate));
  EXPECT_TRUE(events[1]->As<InvitationEvent>());
  EXPECT_TRUE(ParseXml<EventList>("<Events/>").empty());
}

TEST(Events, AreNamedInBreadcrumbs) {
  BaseEvent unknown;
  // With no name for the code, the breadcrumb falls back to the number itself.
  unknown.code = 999;
  unknown.sourceActorNum = 1;
  EXPECT_EQ(unknown.ToBreadcrumb(), "999 srcactor=1, channel=0 cname=");
  EXPECT_EQ(
      Read<JoinEvent>(R"(Code="5" ActorNr="3" UserID="u" Lobby="l" Invited="1" Mod="2" Status="1")").ToBreadcrumb(),
      "Join srcactor=3, channel=0 cname= userId=u, lobby=l, invited=True. modActorNum=2, status=Active");
  // Comparing the full string proves that the message text in MC stays out of the log.
  EXPECT_EQ(Read<PublicMessageEvent>(R"(Code="151" SN="Robin" MC="secret")").ToBreadcrumb(),
            "PublicMessage srcactor=0, channel=0 cname= sender=Robin");
  // The semicolons of the input list come out as vertical bars, and the user ids are left out.
  EXPECT_EQ(Read<ShotLoadTimeoutEvent>(R"(Code="107" ActorNums="3;5" UserIds="a;;b")").ToBreadcrumb(),
            "ShotLoadTimeout srcactor=0, channel=0 cname= actorNums=3|5");
}

TEST(Events, ReachTheReactionToTheirClassAfterTheirBreadcrumb) {
  World world;
  std::vector<std::string> steps;
  OnLogLine().Add(world.Root(), [&](const LogLine& line) { steps.push_back(line.text); });
  // ReactTo picks the handler by the event's class and returns whether one matched.
  const auto isKnown = [&](const BaseEvent& event) {
    return ReactTo(
        event, "Room.OnEvent", [&](const StartEvent&) { steps.push_back("start"); },
        [&](const QuitEvent&) { steps.push_back("quit"); });
  };
  EXPECT_TRUE(isKnown(Read<QuitEvent>(R"(Code="2" ActorNr="3")")));
  EXPECT_FALSE(isKnown(Read<PresenceEvent>(R"(Code="57")")));
  // Two steps after two calls also show that the unmatched presence event added no log line and
  // ran no handler.
  ASSERT_EQ(steps.size(), 2u);
  EXPECT_TRUE(steps[0].starts_with("Room.OnEvent: Quit srcactor=3")) << steps[0];
  EXPECT_EQ(steps[1], "quit");
}

TEST(Events, ReadTheirValues) {
  // Attributes of the Data element land in a map by name, and percent escapes are kept as
  // received.
  const auto quit = Read<QuitEvent>(R"(Code="2" Mod="4")", R"(<Data Reason="Left%20early" x="1"/>)");
  EXPECT_EQ(quit.data.at(QuitEvent::kPropertyReason), "Left%20early");
  EXPECT_EQ(Read<StartEvent>(R"(Code="4")").data, std::nullopt);
  EXPECT_FALSE(Read<PresenceEvent>(R"(Code="57" Online="2")").IsOnline());
  // The empty entry between the semicolons counts, so the list has three ids.
  EXPECT_EQ(Read<ShotLoadTimeoutEvent>(R"(Code="107" ActorNums="3;5" UserIds="a;;b")").userIds.size(), 3u);
  // The raw distance is in hundredths of a foot: 1234 / 100 = 12.34.
  EXPECT_FLOAT_EQ(Read<HitBallTimeoutEvent>(R"(Code="108" DistanceToPin="1234")").DistanceToPinFeet(), 12.34f);
  EXPECT_EQ(Read<GameStateTransitEvent>(R"(Code="190" StateType="waitingforshot")").StateType(),
            GameStateType::WaitingForShot);
  // Unrecognized state text maps to Other, so the event is still delivered.
  EXPECT_EQ(Read<GameStateTransitEvent>(R"(Code="190" StateType="?")").StateType(), GameStateType::Other);
  EXPECT_EQ(Read<TurfWarEvent>(R"(Code="168")", "<turfWarStateString>C</turfWarStateString>").data.state,
            TurfWarData::TurfWarState::CallToArms);
  // Both codes must produce the same class. Code comes second here, so attribute order must not
  // matter.
  for (const char* code : {"185", "186"}) {
    EXPECT_EQ(Read<AchievementUpdateEvent>("AchievementId=\"a\" Code=\"" + std::string(code) + "\"").achievementId,
              "a");
  }
  // The attribute holds escaped XML: once unescaped it is two sibling elements without a common
  // root. An empty shotsLeft means no value, which differs from zero.
  const auto powerUps = Read<PowerUpChangedEvent>(
      R"(Code="126" PowerUps="&lt;powerUpDef id=&quot;a&quot; shotsLeft=&quot;&quot;/>&lt;powerUpDef id=&quot;b&quot; shotsLeft=&quot;3&quot;/>")");
  ASSERT_EQ(powerUps.PowerUpItems().size(), 2u);
  EXPECT_EQ(powerUps.PowerUpItems()[0].shotsLeft, std::nullopt);
  EXPECT_EQ(powerUps.PowerUpItems()[1].shotsLeft, 3);
}

TEST(Events, AttributesFillBothTheEventAndItsData) {
  // One element feeds two objects: ActorNr goes to the event, ConcederUserId to its data, and the
  // HoleScores child also ends up in the data.
  const auto conceded =
      Read<HoleConcededEvent>(R"(Code="121" Channel="1" ActorNr="2" ConcederUserId="u" IsHoleComplete="false")",
                              R"(<HoleScores><e UserId="u" HoleScore="4"/></HoleScores>)");
  EXPECT_EQ(conceded.sourceActorNum, 2);
  EXPECT_EQ(conceded.data.concederUserId, "u");
  EXPECT_TRUE(conceded.data.isHoleComplete) << "a conceded hole is over, whatever the server says";
  EXPECT_EQ(conceded.data.holeScores.at(0).holeScore, 4);
}

TEST(Events, ShotSetupIsUnchangedAfterEncodingAndParsing) {
  BroadcastShotSetupEvent::Parameters sent;
  // The name uses characters that XML reserves. ToText's result is pasted into the attribute as it
  // is, so it must already be fit for a quoted attribute value.
  sent.playerName = "A & B <C>";
  sent.aimPos = {1.5f, -2, 300};
  sent.swingType = SwingType::Punch;
  sent.flagstick = true;
  const auto event =
      Read<BroadcastShotSetupEvent>(R"(Code="153" Channel="1" ActorNr="2" SPARAMS=")" + sent.ToText() + '"');
  EXPECT_EQ(event.parameters.playerName, sent.playerName);
  EXPECT_EQ(event.parameters.aimPos, sent.aimPos);
  EXPECT_EQ(event.parameters.swingType, SwingType::Punch);
  EXPECT_TRUE(event.parameters.flagstick);
}

TEST(ItemInbox, ReadsTheComponentsThatAnEntityHas) {
  World world;
  // The definition ties component names to ids, and these ids are the bit positions that
  // componentsBitField uses below.
  ItemInboxServerGameEntity::Bind(ParseXml<SharedGameEntityDef>(
      R"(<gameEntityDef><gameEntityFamilies><gameEntityFamily id="4" name="ItemInbox"><components>
           <component id="5" name="ItemInboxStorePackComponent"/><component id="6" name="ItemInboxGiftReceivedComponent"/>
           <component id="7" name="ItemInboxTransactionComponent"/></components></gameEntityFamily></gameEntityFamilies>
         </gameEntityDef>)"));
  // The bit field 96 is 32 + 64, so bits 5 and 6 are set: store pack and gift. The transaction
  // component has id 7 and would need 128, so it is ignored although its element is present. The
  // unknown element and its child must be skipped without disturbing the components after it.
  const auto event = Read<NewItemInboxItemEvent>(
      R"(Code="172" count="3")",
      R"(<gameEntity gameEntityId="00000000-0000-0000-0000-000000000001" componentsBitField="96" gameEntityFamilyId="4">
           <mainComponent userId="u" subject="s" created="2024-05-01 18:00:00" expires=""/>
           <components><Unknown><child/></Unknown><ItemInboxTransactionComponent description="not marked"/>
             <ItemInboxStorePackComponent count="2" packColor="Gold"/>
             <ItemInboxGiftReceivedComponent gameObjectId="BALL"><from userName="Casey"/></ItemInboxGiftReceivedComponent>
           </components></gameEntity>)");
  EXPECT_EQ(event.itemInboxItemCount, 3);
  ASSERT_TRUE(event.serverGameEntity);
  const auto& entity = *event.serverGameEntity;
  EXPECT_EQ(entity.main->subject, "s");
  EXPECT_EQ(entity.Find<ItemInboxPackComponentData>()->packColor, "Gold");
  ASSERT_TRUE(entity.HasGiftComponent());
  EXPECT_EQ(entity.Find<ItemInboxGiftReceivedComponentData>()->from.userName, "Casey");
  EXPECT_FALSE(entity.Find<ItemInboxTransactionComponentData>());
}
