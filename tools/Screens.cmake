# The QML module `Grelwick`. Qt's own way gathers the meta-objects of all classes in one file and their
# registration in another, so that any header's change compiles them all. Here each header has a file of its own.

set(module ${CMAKE_BINARY_DIR}/Grelwick)
get_target_property(qt_headers Qt6::Platform INTERFACE_INCLUDE_DIRECTORIES)
list(FILTER qt_headers EXCLUDE REGEX mkspecs)

function(add_headers target)
  foreach(header ${ARGN})
    cmake_path(GET header PARENT_PATH room)
    list(APPEND rooms ${room})
  endforeach()
  list(REMOVE_DUPLICATES rooms)
  # Headers are included by their name alone. Links to them stand in one folder, so that a new room changes
  # no compiler's command.
  set(links ${CMAKE_BINARY_DIR}/include)
  file(REMOVE_RECURSE ${links})
  file(MAKE_DIRECTORY ${links} ${CMAKE_BINARY_DIR}/meta)
  file(GLOB_RECURSE lists CONFIGURE_DEPENDS src/*.inc src/*.fields)
  foreach(header ${ARGN} ${lists})
    cmake_path(GET header FILENAME name)
    if(name IN_LIST names)
      message(FATAL_ERROR "Two headers are called ${name}")
    endif()
    list(APPEND names ${name})
    file(CREATE_LINK ${header} ${links}/${name} SYMBOLIC)
  endforeach()
  target_include_directories(${target} PUBLIC ${links})

  # Of Qt's own headers moc reads only the one with QML's macros: the others would take it ten times as long.
  # Qt's version is there to repeat the command after an upgrade.
  set(moc $<TARGET_FILE:Qt6::moc> -I${links} --include ${qt_headers}/QtQmlIntegration/qqmlintegration.h
    --output-json --no-notes -DQT=${Qt6_VERSION})
  set(macros ${CMAKE_SOURCE_DIR}/src/core/Shown.h ${CMAKE_SOURCE_DIR}/src/core/Cells.h
    ${CMAKE_SOURCE_DIR}/src/app/wiring/managers.inc)
  foreach(header ${ARGN})
    cmake_path(GET header STEM name)
    set(meta ${CMAKE_BINARY_DIR}/meta/${name}.cpp)
    add_custom_command(OUTPUT ${meta} DEPENDS ${header} ${macros} ${CMAKE_SOURCE_DIR}/tools/meta-object
      COMMAND ${CMAKE_SOURCE_DIR}/tools/meta-object ${header} ${meta} ${moc} COMMENT "Reading ${name}.h" VERBATIM)
    list(APPEND metas ${meta})
  endforeach()
  target_sources(${target} PRIVATE ${metas})

  # What the linter knows of the classes.
  list(TRANSFORM metas APPEND .json OUTPUT_VARIABLE described)
  list(TRANSFORM described REPLACE /Game.cpp.json$ /Game.typed.json)
  file(GLOB qt_types ${QT6_INSTALL_PREFIX}/${QT6_INSTALL_LIBS}/metatypes/qt6*_metatypes.json  # up to Qt 6.4
    ${QT6_INSTALL_PREFIX}/${QT6_INSTALL_ARCHDATA}/metatypes/qt6*_metatypes.json)
  list(FILTER qt_types INCLUDE REGEX "qt6(core|gui|qml|quick)_")
  list(JOIN qt_types , qt_types)
  add_custom_command(OUTPUT ${module}/game.qmltypes DEPENDS ${metas} COMMENT "Describing the classes"
    COMMAND ${moc} -DFOR_LINTER ${CMAKE_SOURCE_DIR}/src/app/Game.h -o meta/Game.typed
    COMMAND Qt6::moc --collect-json -o meta/all.json ${described}
    COMMAND Qt6::qmltyperegistrar --generate-qmltypes=${module}/game.qmltypes --import-name=Grelwick
      --major-version=1 --minor-version=0 --foreign-types=${qt_types} -o meta/all.unused meta/all.json VERBATIM)
endfunction()

# Screens know each other by their name alone too: in the module they all stand side by side.
function(add_screens target)
  set(qmldir "module Grelwick\ntypeinfo game.qmltypes\ndepends QtQuick\n")
  file(GLOB old ${module}/*.qml)
  file(REMOVE ${old} ${module}/none)
  file(MAKE_DIRECTORY ${module})
  foreach(screen ${ARGN})
    cmake_path(GET screen STEM name)
    if(EXISTS ${module}/${name}.qml)
      message(FATAL_ERROR "Two screens are called ${name}")
    endif()
    file(CREATE_LINK ${screen} ${module}/${name}.qml SYMBOLIC)
    list(APPEND linked ${module}/${name}.qml)
    set_source_files_properties(${screen} PROPERTIES QT_RESOURCE_ALIAS Grelwick/${name}.qml)
    if(name MATCHES "^(Theme|Stocks)$")
      string(APPEND qmldir "singleton ")
    endif()
    string(APPEND qmldir "${name} 1.0 ${name}.qml\n")
  endforeach()
  file(CONFIGURE OUTPUT ${module}/qmldir CONTENT "${qmldir}")
  set_source_files_properties(${module}/qmldir PROPERTIES QT_RESOURCE_ALIAS Grelwick/qmldir)
  add_resources(${target} screens ${module}/qmldir ${ARGN})

  if(WORKSHOP)
    if(Qt6_VERSION VERSION_GREATER_EQUAL 6.8)  # which lets warnings pass unless it is told
      set(strict --max-warnings 0)
    endif()
    add_custom_target(lint COMMAND Qt6::qmllint ${strict} -I ${CMAKE_BINARY_DIR} ${linked}
      DEPENDS ${module}/game.qmltypes COMMENT "Linting the screens" VERBATIM)
  endif()
endfunction()
