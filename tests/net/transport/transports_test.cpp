/*
 * Sends three requests of different kinds to the test server in one signed-in session and expects
 * each to be answered through its own transport. The server's log is read last, so a violation by
 * any of the three calls fails the test.
 */
#include <gmock/gmock.h>

#include "net/OnlineTest.h"
#include "net/api/account/DeviceLookUpRequest.h"
#include "net/api/players/GetBlockedPlayersRequest.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/transport/store/ApiError.h"

using testing::HasSubstr;

// Every call is checked by the server, which answers one that breaks its rules with status 400.
class Transports : public OnlineTest {};

TEST_F(Transports, ReachEachKindOfServer) {
  SignIn();
  const auto events = New<GetEventsRequest>();
  events->executionMode = RavorerRequest::ExecutionMode::Immediate;
  Send(events);
  EXPECT_EQ(events->state, Request::State::Ok) << events->debugMessage;

  const auto blocked = New<GetBlockedPlayersRequest>(7);
  Send(blocked);
  EXPECT_EQ(blocked->state, Request::State::Ok) << blocked->debugMessage;
  ASSERT_TRUE(blocked->response);

  // This call is meant to be refused: the check is that the store's error code arrives in
  // apiErrorCode.
  const auto lookUp = New<DeviceLookUpRequest>("no such device", "");
  Send(lookUp);
  EXPECT_EQ(lookUp->apiErrorCode, ApiError::User_CaptchaMissing) << lookUp->debugMessage;
  EXPECT_THAT(server.Log(), Not(HasSubstr("violation")));
}
