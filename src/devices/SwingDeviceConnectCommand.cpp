/*
 * Hands the connection to the command for the selected device and waits for it; with neither
 * device selected it ends at once.
 */
#include "devices/SwingDeviceConnectCommand.h"

#include "devices/PhigolfConnectCommand.h"
#include "devices/SkyTrakConnectCommand.h"

Routine SwingDeviceConnectCommand::RunInternal() {
  if (SwingDeviceManager::IsSkyTrakMode()) {
    const auto connection = SkyTrakConnectCommand::Create(this);
    // Has to be set before Call, which starts the connection.
    connection->restartApplication = restartApplication;
    co_await Call(connection);
  } else if (SwingDeviceManager::IsPhigolfMode()) {
    const auto connection = PhigolfConnectCommand::Create(this);
    connection->restartApplication = restartApplication;
    co_await Call(connection);
  }
}
