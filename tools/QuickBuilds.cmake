# What keeps a change cheap to try.

# Checkouts share what they have compiled. The cache can't make a path relative that a list of headers has to escape.
find_program(CCACHE ccache)
if(CCACHE AND NOT CMAKE_SOURCE_DIR MATCHES "[ #$]")
  set(CMAKE_CXX_COMPILER_LAUNCHER env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_DEPEND=1 CCACHE_INODECACHE=1
    CCACHE_PCH_EXTSUM=1 CCACHE_SLOPPINESS=time_macros,include_file_mtime,include_file_ctime ${CCACHE})
endif()

# What nearly every file includes costs most of a build: it is read once. The result names its checkout, so the
# cache is told to go by the list of headers instead, and by the headers themselves.
if(CMAKE_CXX_COMPILER_ID STREQUAL Clang)
  set(CMAKE_CXX_COMPILE_OPTIONS_USE_PCH -Xclang -include-pch -Xclang <PCH_FILE>)
endif()
function(precompile target)
  target_precompile_headers(${target} PRIVATE ${ARGN})
  file(CONFIGURE OUTPUT ${CMAKE_CURRENT_BINARY_DIR}/CMakeFiles/${target}.dir/cmake_pch.hxx.pch.sum CONTENT "${ARGN}")
endfunction()

# Ninja can't read a path with one of these letters in a list of headers, and would compile all again each time.
if(CMAKE_SOURCE_DIR MATCHES "[&']")
  string(REGEX REPLACE "[^/A-Za-z0-9]+" "[^/]*" here ${CMAKE_SOURCE_DIR})
  file(RELATIVE_PATH there ${CMAKE_BINARY_DIR} ${CMAKE_SOURCE_DIR})
  list(APPEND CMAKE_CXX_COMPILE_OBJECT "sed -i \"s|${here}/|${there}/|g\" <OBJECT>.d")
endif()

find_program(MOLD mold)
if(MOLD)
  add_link_options(-fuse-ld=mold)
endif()

# The game is one library, and the programs on it aren't linked again when it changes.
set(CMAKE_LINK_DEPENDS_NO_SHARED ON)
set(CMAKE_POSITION_INDEPENDENT_CODE OFF)
add_compile_options(-fPIC -fno-semantic-interposition -fvisibility-inlines-hidden)

# Files that the game carries with it, under their path in the project or their QT_RESOURCE_ALIAS. Each group
# is packed by itself.
function(add_resources target group)
  string(MAKE_C_IDENTIFIER ${group} name)
  set(list ${CMAKE_BINARY_DIR}/packed/${name}.qrc)
  set(packed ${CMAKE_BINARY_DIR}/packed/${name}.cpp)
  foreach(file ${ARGN})
    get_source_file_property(alias ${file} QT_RESOURCE_ALIAS)
    if(NOT alias)
      file(RELATIVE_PATH alias ${CMAKE_SOURCE_DIR} ${file})
    endif()
    string(REPLACE "&" "&amp;" escaped ${file})
    string(APPEND entries "<file alias=\"${alias}\">${escaped}</file>\n")
  endforeach()
  file(CONFIGURE OUTPUT ${list} CONTENT "<RCC><qresource>\n${entries}</qresource></RCC>\n")
  # The first format has no dates in it: the same files give the same code in every checkout.
  add_custom_command(OUTPUT ${packed} DEPENDS ${list} ${ARGN} COMMENT "Packing ${group}"
    COMMAND Qt6::rcc --format-version 1 --name ${name} --output ${packed}.new ${list}
    COMMAND sed "/^ *\\/\\//d" ${packed}.new > ${packed} VERBATIM)
  set_source_files_properties(${packed} PROPERTIES SKIP_PRECOMPILE_HEADERS ON)
  target_sources(${target} PRIVATE ${packed})
endfunction()
