#pragma once
#include "localserver/RoomsTest.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

// Lets a client whose requests are built by hand enter a venue's room.
struct VenueDoor {
  static MpGameIdentifier Room(const std::string& privateId = {}) {
    MpGameIdentifier room;
    room.gameType = GameType::FteDrivingRange;
    room.gameMode = GameMode::Practice;
    room.courseId = "RANGE";
    room.maxPlayers = 7;
    room.isVelmora = true;
    room.velmoraRoomId = privateId;
    return room;
  }
  static EventList Enter(RawClient& client, const MpGameIdentifier& room) {
    const RawReply opened = RoomsTest::Send(client, "OpenGame",
                                            {{"CreateIfNoMatch", "1"},
                                             {"CreateNew", "0"},
                                             {"MinAS", "3"},
                                             {"MaxAS", "7"},
                                             {"Moderator", room.velmoraRoomId.empty() ? "0" : "1"},
                                             {"Name", room.EncodeNameString()},
                                             {"Pool", "3"},
                                             {"Search", room.EncodeSearchString()},
                                             {"Skill", "0"},
                                             {"Values", ""},
                                             {"ReservedSlots", "0"}});
    client.actorSession = AttributeOf(opened, "ASID");
    return Activate(client);
  }
  static EventList Activate(RawClient& client) {
    const RawReply reply = RoomsTest::Send(client, "Activate", {{"Values", ""}, {"Moderator", "1"}});
    EXPECT_EQ(RoomsTest::ErrorOf(reply), "0") << reply.body;
    return RoomsTest::Events(reply);
  }
};
